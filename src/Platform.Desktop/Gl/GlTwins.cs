namespace Platform.Desktop;

/// <summary>What the graphics card holds, by numbers that are never used twice in a process.</summary>
internal sealed class GlTwins
{
    private static uint last;

    private readonly Dictionary<uint, IGlTwin> all = [];

    /// <summary>How many there are of each kind and what they take.</summary>
    public IEnumerable<(string Kind, int Count, long Bytes)> Count() =>
        all.Values.GroupBy(static t => t.GetType().Name[2..])
            .Select(static g => (g.Key, g.Count(), g.Sum(static t => t.Bytes)))
            .OrderBy(static k => k.Key, StringComparer.Ordinal);

    public uint Add(IGlTwin thing)
    {
        all.Add(++last, thing);
        return last;
    }

    public IGlTwin? Find(uint twin) => all.GetValueOrDefault(twin);

    /// <summary>Gives back what it took.</summary>
    public long Free(uint twin)
    {
        if (!all.Remove(twin, out var thing)) return 0;
        thing.Dispose();
        return thing.Bytes;
    }
}
