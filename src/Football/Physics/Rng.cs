namespace Football;

/// <summary>A small random stream; every kind of chance in a match has its own.</summary>
internal struct Rng(ulong seed)
{
    private ulong state = seed;

    public uint Next()
    {
        state += 0x9E3779B97F4A7C15;
        var z = state;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return (uint)((z ^ (z >> 31)) >> 32);
    }

    /// <summary>0 up to, not including, 1.</summary>
    public float Unit() => (Next() >> 8) * (1 / 16777216f);

    public float Between(float low, float high) => low + (high - low) * Unit();

    public bool Chance(float probability) => Unit() < probability;

    /// <summary>A bell-shaped draw with spread 1 that never leaves -3.5 to 3.5, so no kick goes absurdly wrong.</summary>
    public float Normal() => (Unit() + Unit() + Unit() + Unit() - 2) * 1.7320508f;

    /// <summary>Makes later draws depend on something that happened, such as a key press.</summary>
    public void Stir(ulong value) => state = (state ^ value) * 0xD6E8FEB86659FD93 + 1;
}
