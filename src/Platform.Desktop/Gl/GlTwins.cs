namespace Platform.Desktop;

/// <summary>What the graphics card holds, by numbers that are never used twice in a process.</summary>
internal sealed class GlTwins
{
    private static uint last;

    private readonly Dictionary<uint, IDisposable> all = [];

    public uint Add(IDisposable thing)
    {
        all.Add(++last, thing);
        return last;
    }

    public IDisposable? Find(uint twin) => all.GetValueOrDefault(twin);

    public void Free(uint twin)
    {
        if (all.Remove(twin, out var thing)) thing.Dispose();
    }
}
