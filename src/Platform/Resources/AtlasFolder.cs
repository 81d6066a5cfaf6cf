using System.Xml.Linq;

namespace Platform;

/// <summary>
/// An atlas is the folder of its name with one picture for each sprite, in both content roots together.
/// Its atlas.xml lists the borders that don't stretch: &lt;atlas&gt;&lt;sprite name="panel" border="left bottom right top"/&gt;&lt;/atlas&gt;.
/// </summary>
internal static class AtlasFolder
{
    private const string Ending = ".spriteatlas";

    // crests and flags: a window shows a few of hundreds
    private const int MostPacked = 200;

    /// <summary>The folder, when it holds any picture.</summary>
    public static string? Find(string path)
    {
        var folder = path.EndsWith(Ending, StringComparison.Ordinal) ? path[..^Ending.Length] : path;
        return ContentFiles.In(folder).Any(IsPicture) ? folder : null;
    }

    public static SpriteAtlas Read(string path, string folder)
    {
        var (name, files) = (Path.GetFileName(folder), ContentFiles.In(folder).Where(IsPicture).ToArray());
        if (files.Length > MostPacked) return SpriteAtlas.OfFiles(name, files);
        var borders = ReadBorders($"{folder}/atlas.xml");
        var pictures = files.AsParallel().AsOrdered()
            .Select(p => (Name: Path.GetFileNameWithoutExtension(p), Picture: Pictures.Read(p, ContentFiles.Find(p)!)));
        return SpriteAtlas.Pack(name, pictures.AsEnumerable().Select(p => (p.Name, p.Picture, borders.GetValueOrDefault(p.Name))));
    }

    private static Dictionary<string, Vector4> ReadBorders(string path)
    {
        if (ContentFiles.Find(path) is not { } file) return [];
        return XElement.Load(file).Elements("sprite").ToDictionary(
            static e => (string?)e.Attribute("name") ?? "", static e => new Vector4(TemplateValues.Numbers((string?)e.Attribute("border") ?? "0", 4)));
    }

    private static bool IsPicture(string path) => Path.GetExtension(path) is ".png" or ".jpg";
}
