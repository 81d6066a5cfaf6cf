namespace Platform;

/// <summary>The files below the two content roots by their asset paths. Names match exactly, also where the system ignores case.</summary>
public static class ContentFiles
{
    private static readonly Lock Gate = new();
    private static IReadOnlyList<string>? roots;
    private static SortedDictionary<string, string>? files;
    private static Dictionary<string, List<string>>? folders;

    /// <summary>Content/ and artifacts/content/ of the folder at or above the program that has them; tests set their own.</summary>
    public static IReadOnlyList<string> Roots
    {
        get => roots ??= FindRoots(AppContext.BaseDirectory);
        set
        {
            lock (Gate) (roots, files) = (value, null);
        }
    }

    /// <summary>Where the file of an asset path lies; null when there is none.</summary>
    public static string? Find(string path) => All().GetValueOrDefault(path);

    /// <summary>Asset paths of the files directly in a folder, in ordinal order.</summary>
    public static IReadOnlyList<string> In(string folder)
    {
        All();
        lock (Gate) return folders!.GetValueOrDefault(folder, []);
    }

    /// <summary>Asset paths of all files, in ordinal order.</summary>
    public static IEnumerable<string> Paths => All().Keys;

    private static SortedDictionary<string, string> All()
    {
        lock (Gate)
        {
            if (files != null) return files;
            files = Scan(Roots);
            folders = files.Keys.GroupBy(static f => Path.GetDirectoryName(f)!.Replace('\\', '/')).ToDictionary(static g => g.Key, static g => g.ToList());
            return files;
        }
    }

    private static SortedDictionary<string, string> Scan(IEnumerable<string> roots)
    {
        var found = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var root in roots)
            foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
                found.TryAdd(Path.GetRelativePath(root, file).Replace('\\', '/'), file);
        return found;
    }

    private static List<string> FindRoots(string from)
    {
        for (var folder = from; folder != null; folder = Path.GetDirectoryName(folder))
        {
            // asked by listing: on some systems "Content" would also find the "content" in artifacts/
            var written = Directory.Exists(folder) ? Directory.GetDirectories(folder, "Content").Where(d => Path.GetFileName(d) == "Content") : [];
            List<string> found = [.. written, .. new[] { Path.Combine(folder, "artifacts", "content") }.Where(Directory.Exists)];
            if (found.Count > 0) return found;
        }
        return [];
    }
}
