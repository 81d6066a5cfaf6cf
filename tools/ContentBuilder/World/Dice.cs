using Platform;

namespace ContentBuilder.World;

/// <summary>
/// A generator of its own for each thing that is drawn, so that a change in one club leaves all others as they are.
/// </summary>
internal static class Dice
{
    /// <param name="turn">Tells repeated draws of one topic apart, for example by their year.</param>
    public static Rng For(int id, Topic topic, int turn = 0) => new(Mix((ulong)(uint)id << 32 | (uint)(turn << 8) | (uint)topic));

    /// <summary>About bell-shaped between minus and plus <paramref name="spread"/>.</summary>
    public static int Bell(this Rng rng, int spread) => (rng.Range(-spread, spread + 1) + rng.Range(-spread, spread + 1) + rng.Range(-spread, spread + 1)) / 3;

    public static bool Chance(this Rng rng, int percent) => rng.Range(0, 100) < percent;

    /// <summary>An index, drawn in proportion to its weight.</summary>
    public static int Weighted(this Rng rng, IReadOnlyList<int> weights)
    {
        var left = rng.Range(0, weights.Sum());
        for (var i = 0; i < weights.Count; i++)
        {
            if (left < weights[i]) return i;
            left -= weights[i];
        }
        throw new ArgumentException("Weights must have a sum above zero.");
    }

    /// <summary>Neighbouring numbers must not give similar sequences.</summary>
    private static ulong Mix(ulong x)
    {
        x = (x ^ (x >> 30)) * 0xBF58476D1CE4E5B9;
        x = (x ^ (x >> 27)) * 0x94D049BB133111EB;
        return x ^ (x >> 31);
    }
}
