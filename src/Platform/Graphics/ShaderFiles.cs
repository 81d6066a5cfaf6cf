using System.Text.RegularExpressions;

namespace Platform;

/// <summary>The shaders in the content folder by the names in their first lines. A line #include "FILE" stands for the text of that file.</summary>
internal static partial class ShaderFiles
{
    private const string Place = "Content/Assets/Shaders", CommonFile = "Common.glsl";

    private static readonly Lazy<Dictionary<string, Shader>> ByName = new(Load);

    public static string Common { get; private set; } = "";

    public static IReadOnlyCollection<Shader> All => ByName.Value.Values;

    public static Shader? Find(string name) => ByName.Value.GetValueOrDefault(name);

    /// <summary>The text of a file in the folder of shaders, null when there is none.</summary>
    public static string? Text(string file) =>
        Folder() is { } folder && Path.Combine(folder, file) is var path && File.Exists(path) ? File.ReadAllText(path) : null;

    private static Dictionary<string, Shader> Load()
    {
        var found = new Dictionary<string, Shader>();
        if (Folder() is not { } folder)
        {
            Log.Error($"There is no folder {Place} above the program.");
            return found;
        }
        foreach (var file in Directory.GetFiles(folder, "*.glsl").Order(StringComparer.Ordinal))
        {
            if (Path.GetFileName(file) == CommonFile)
            {
                Common = File.ReadAllText(file);
                continue;
            }
            var shader = ShaderText.Parse(Whole(file, folder), Path.GetFileName(file));
            if (!found.TryAdd(shader.Name, shader)) Log.Error($"Two files hold a shader \"{shader.Name}\".");
        }
        return found;
    }

    private static string Whole(string file, string folder) =>
        Include().Replace(File.ReadAllText(file), line => File.ReadAllText(Path.Combine(folder, line.Groups[1].Value)));

    private static string? Folder()
    {
        for (var up = new DirectoryInfo(AppContext.BaseDirectory); up != null; up = up.Parent)
        {
            var folder = Path.Combine(up.FullName, Place);
            if (Directory.Exists(folder)) return folder;
        }
        return null;
    }

    [GeneratedRegex("""^#include "(.+)"\r?\n""", RegexOptions.Multiline)]
    private static partial Regex Include();
}
