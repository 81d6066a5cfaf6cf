namespace ContentBuilder;

/// <summary>Finds files by asset path below the hand-written content, then below the generated one.</summary>
public sealed class ContentFiles(params string[] roots)
{
    public string? Find(string assetPath) => roots.Select(root => Path.Combine(root, assetPath)).FirstOrDefault(File.Exists);

    public bool Has(string assetPath) => Find(assetPath) is not null;
}
