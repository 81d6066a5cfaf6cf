namespace Platform;

/// <summary>Names of the 32 layers by which cameras and rays choose objects.</summary>
public static class Layer
{
    private static string[] names = ["Default"];

    public static void Define(params string[] layers) => names = layers;

    /// <summary>The number of a layer, 0 when the name is unknown.</summary>
    public static int Of(string name) => Math.Max(0, Array.IndexOf(names, name));

    /// <summary>The bits of several layers together.</summary>
    public static int Mask(params string[] layers) => layers.Aggregate(0, (bits, name) => bits | 1 << Of(name));
}
