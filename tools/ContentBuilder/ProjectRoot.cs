namespace ContentBuilder;

/// <summary>The folder that holds the solution, found upwards from the running program.</summary>
public static class ProjectRoot
{
    public static string Path { get; } = Find();

    private static string Find()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(System.IO.Path.Combine(folder, "Halvorine.slnx")))
            folder = System.IO.Path.GetDirectoryName(folder)
                ?? throw new DirectoryNotFoundException("The project's root lies above no folder of this program.");
        return folder;
    }
}
