namespace ContentBuilder.Sound.Speech;

/// <summary>How excited the commentator is.</summary>
/// <param name="Hertz">middle of the voice</param>
/// <param name="Range">how much the engine's own melody is widened</param>
/// <param name="Pace">factor on the length</param>
/// <param name="Effort">from talking, 0, to shouting, 1</param>
/// <param name="Arch">semitones that a sentence climbs in the middle</param>
/// <param name="Fall">semitones that it has lost at its end</param>
/// <param name="Loudness">LUFS</param>
internal sealed record Mood(double Hertz, double Range, double Pace, double Effort, double Arch, double Fall, double Loudness)
{
    /// <summary>Play-by-play, news, chances, goals.</summary>
    public static readonly Mood[] All =
    [
        new(118, 1.4, .86, .25, .5, 1.5, -19),
        new(148, 1.5, .82, .45, 1.5, 2, -18),
        new(205, 1.4, .78, .75, 3, 2.5, -16.5),
        new(215, 1, 1, .7, 2, 2.5, -14),
    ];

    /// <summary>Seconds between two sentences.</summary>
    public double Breath => Effort > .5 ? .1 : .16;
}
