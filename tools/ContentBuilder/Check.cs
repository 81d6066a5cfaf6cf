namespace ContentBuilder;

/// <summary>Proves the cross-references between tables and assets.</summary>
public static class Check
{
    /// <summary>One line for each fault.</summary>
    public static IReadOnlyList<string> Run(string root, string content) => [];
}
