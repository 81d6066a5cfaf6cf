using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound;

/// <summary>A sound of the game.</summary>
/// <param name="Loudness">in LUFS</param>
/// <param name="ByMoment">the loudness is that of the loudest 400 ms, as for everything short</param>
/// <param name="Make">one channel or two</param>
public sealed record Clip(string Name, double Loudness, bool ByMoment, Func<float[][]> Make)
{
    /// <summary>Samples a second in the file.</summary>
    public int Rate { get; init; } = Signal.Rate;
}
