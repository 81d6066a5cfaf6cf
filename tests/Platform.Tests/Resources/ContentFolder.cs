namespace Platform.Tests.Resources;

/// <summary>A content root of the test's own, before the real ones.</summary>
public sealed class ContentFolder : IDisposable
{
    private readonly IReadOnlyList<string> before = ContentFiles.Roots;
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public ContentFolder(params (string Path, string Text)[] files)
    {
        foreach (var (path, text) in files) Write(path, System.Text.Encoding.UTF8.GetBytes(text));
        ContentFiles.Roots = [folder, .. before];
    }

    public void Write(string path, byte[] bytes)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
        ContentFiles.Roots = [folder, .. before];
    }

    public void Dispose()
    {
        ContentFiles.Roots = before;
        Directory.Delete(folder, true);
    }
}
