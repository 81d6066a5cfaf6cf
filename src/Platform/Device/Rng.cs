namespace Platform;

/// <summary>A random generator that repeats on every machine: PCG-XSH-RR with 64 bits of state.</summary>
public sealed class Rng
{
    private const ulong Step = 6364136223846793005, Stream = 1442695040888963407;

    public static Rng Shared { get; set; } = new((ulong)DateTime.UtcNow.Ticks);

    public Rng(ulong seed) => Seed = seed;
    public Rng(int seed) : this((ulong)seed) { }

    /// <summary>Setting it starts the sequence of that seed anew.</summary>
    public ulong Seed
    {
        get;
        set
        {
            field = value;
            State = 0;
            Next();
            State += value;
            Next();
        }
    }

    public ulong State { get; set; }

    public uint Next()
    {
        var old = State;
        State = old * Step + Stream;
        return uint.RotateRight((uint)(((old >> 18) ^ old) >> 27), (int)(old >> 59));
    }

    /// <summary>From a up to, but without, b. Equal ends give a.</summary>
    public int Range(int a, int b)
    {
        if (b <= a) return a;
        return (int)(a + (long)((ulong)Next() * (ulong)((long)b - a) >> 32));
    }

    /// <summary>From a to b, both possible.</summary>
    public float Range(float a, float b) => a + (b - a) * (Next() >> 8) / 0xFFFFFF;

    /// <summary>From 0 to 1, both possible.</summary>
    public float Value => Range(0f, 1f);

    public T Pick<T>(IReadOnlyList<T> from) => from[Range(0, from.Count)];

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = Range(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
