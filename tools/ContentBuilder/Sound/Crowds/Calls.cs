using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Crowds;

/// <summary>Groups of different people who call the same.</summary>
internal static class Calls
{
    private const int Count = 72;

    /// <summary>Short joyful or urgent shouts.</summary>
    /// <param name="rise">how far the voice jumps up at the start</param>
    public static float[][] Shouts(int seed, string[] words, double shortest, double longest, double hertz, double rise) =>
        Call(seed, random =>
        {
            var seconds = random.Between(shortest, longest);
            return new(random.Pick(words), seconds, hertz, 2.5, [(0, .82), (.2, rise), (.6, 1), (1, .72)], .05, .45);
        });

    public static float[][] Boos(int seed) =>
        Call(seed, static random => new("uuu", random.Between(1.2, 2.8), 165, 2, [(0, 1.05), (.3, 1), (1, .8)], .09, .4), softness: 3000);

    /// <summary>"Ohhh", falling.</summary>
    public static float[][] Groans(int seed) =>
        Call(seed, static random => new("xoo", random.Between(1, 1.9), 190, 2, [(0, 1.2), (1, .65)], .07, .7));

    /// <summary>"Oooh": up with the ball, and down when it misses.</summary>
    public static float[][] Gasps(int seed) =>
        Call(seed, static random => new(
            random.NextDouble() < .7 ? "uoo" : "oox", random.Between(1.2, 2.2), 205, 1.8, [(0, 1), (.2, 1.5), (.4, 1.45), (1, .8)], .08, .6));

    public static float[][] Whistles(int seed) => Crowd.People(seed, 40, Hands.Whistle);

    public static float[][] Horns(int seed) => Crowd.People(seed, 12, Hands.Horn);
    public static float[][] Claps(int seed) => Crowd.People(seed, 40, Hands.Clap);

    private static float[][] Call(int seed, Func<Random, Word> choose, double? softness = null) => Crowd.People(seed, Count, random =>
    {
        var throat = Throat.Anyone(random);
        if (softness is { } dull) throat = throat with { Softness = dull };
        var word = choose(random);
        var hertz = word.Hertz * throat.Pitch * Signal.Semitones(word.Spread * random.Gauss());
        var melody = Curve.Through([.. word.Melody.Select(p => (p.Share * word.Seconds, p.Factor * hertz))]);
        double Loudness(double t) => Signal.Ease(t / word.Attack) * Signal.Ease((word.Seconds - t) / (word.Seconds * word.Fading));
        return throat.Shout(random, word.Vowels, word.Seconds, melody, Loudness);
    });

    /// <param name="Spread">semitones between people</param>
    /// <param name="Melody">factors on the pitch at shares of the length</param>
    /// <param name="Fading">share of the length that dies away</param>
    private sealed record Word(
        string Vowels, double Seconds, double Hertz, double Spread, (double Share, double Factor)[] Melody, double Attack, double Fading);
}
