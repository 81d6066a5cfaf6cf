namespace Platform;

/// <summary>Everything that is loaded by its asset path, such as Assets/GameData/UI/Windows/Win_Confirm.</summary>
public static class Assets
{
    public static T? Load<T>(string path) where T : class => null;
    public static bool Exists(string path) => false;

    /// <summary>Paths that contain this text.</summary>
    public static IEnumerable<string> Search(string part) => [];

    /// <summary>Answers this path, or all paths that begin so, by code; wins over files.</summary>
    public static void Provide(string pathOrPrefix, Func<string, object?> make) { }

    /// <summary>Loads on a worker thread, so that <see cref="Load{T}"/> answers at once afterwards.</summary>
    public static AsyncOp Prepare(string path)
    {
        var op = new AsyncOp();
        op.Finish();
        return op;
    }

    /// <summary>Frees what nobody holds any more.</summary>
    public static void ReleaseUnused() { }

    internal static void Sweep() { }
}
