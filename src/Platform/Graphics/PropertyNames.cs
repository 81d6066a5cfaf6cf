using System.Collections.Concurrent;

namespace Platform;

/// <summary>Numbers in place of property names, so that drawing compares no texts.</summary>
public static class PropertyNames
{
    private static readonly ConcurrentDictionary<string, int> Ids = new();
    private static int last;

    public static readonly int MainTex = Id("_MainTex");
    public static readonly int Color = Id("_Color");

    public static int Id(string name) => Ids.GetOrAdd(name, static _ => Interlocked.Increment(ref last));
}
