using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Platform;

namespace ContentBuilder.Geometry;

/// <summary>Objects and values as templates spell them.</summary>
internal static class Markup
{
    public static XElement Node(string name, params object[] content) => new("o", new XAttribute("name", name), content);

    /// <summary>A mesh with its materials, parted by semicolons.</summary>
    public static XElement Shown(string mesh, string materials) =>
        new("MeshRenderer", new XAttribute("mesh", mesh), new XAttribute("shared", materials));

    public static string Text(Vector3 v) => string.Create(CultureInfo.InvariantCulture, $"{v.X:0.####} {v.Y:0.####} {v.Z:0.####}");

    public static string Text(Quaternion turn) => Text(Turn.ToEuler(turn));

    public static void Write(XElement root, string target, string assetPath)
    {
        var file = Path.Combine(target, assetPath);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        root.Save(file);
    }
}
