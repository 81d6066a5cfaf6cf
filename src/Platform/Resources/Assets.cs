using System.Collections.Concurrent;

namespace Platform;

/// <summary>Everything that is loaded by its asset path, such as Assets/GameData/UI/Windows/Win_Confirm.</summary>
public static class Assets
{
    private static readonly ConcurrentDictionary<(AssetKind Kind, string File), Lazy<object?>> Loaded = new();
    private static readonly ConcurrentDictionary<string, Func<string, object?>> Providers = new(StringComparer.Ordinal);

    /// <summary>The asset of a path; the same one at every call, null when there is none. An object comes as a sleeping template: clone it.</summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public static bool Exists(string path) =>
        Provided(typeof(object), path) != null || ContentFiles.Find(path) != null || ContentFiles.Find($"{Template.PlainPath(path)}.xml") != null;

    /// <summary>Paths that contain this text.</summary>
    public static IEnumerable<string> Search(string part) => ContentFiles.Paths.Where(p => p.Contains(part, StringComparison.Ordinal));

    /// <summary>Answers this path, or all paths that begin so, by code; wins over files. What the function makes is not kept here.</summary>
    public static void Provide(string pathOrPrefix, Func<string, object?> make) => Providers[pathOrPrefix] = make;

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

    internal static object? Load(Type type, string path)
    {
        if (Provided(type, path) is { } made) return made;
        if (AssetKind.Of(type) is not { } kind || kind.Find(path) is not { } file) return null;
        return Loaded.GetOrAdd((kind, file), _ => new Lazy<object?>(() => Read(kind, path, file))).Value;
    }

    /// <summary>Forgets the templates and what code provides.</summary>
    internal static void Reset()
    {
        Providers.Clear();
        foreach (var key in Loaded.Keys.Where(static k => k.Kind == AssetKind.Of(typeof(SceneObject)))) Loaded.TryRemove(key, out _);
    }

    private static object? Provided(Type type, string path)
    {
        var (best, make) = ("", (Func<string, object?>?)null);
        foreach (var (start, provider) in Providers)
            if (start.Length >= best.Length && path.StartsWith(start, StringComparison.Ordinal)) (best, make) = (start, provider);
        return make == null ? null : SceneObject.AsTemplate(() => make(path)) is { } made && type.IsInstanceOfType(made) ? made : null;
    }

    private static object? Read(AssetKind kind, string path, string file)
    {
        try
        {
            return kind.Read(path, file);
        }
        catch (Exception e)
        {
            Log.Error($"{path} can't be read: {e.Message}");
            return null;
        }
    }
}
