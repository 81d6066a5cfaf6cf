/*
 * Loads the icon file on first use and draws single layers of icons as pixel coverage. Get hands
 * the layers to Icon, which then asks Cells for each by name, index and size; Draw makes the
 * picture for such a key. Layers are split by colour because coverage holds no colour, so each is
 * tinted as a whole.
 */
using System.Xml.Linq;

namespace Platform;

/// <summary>The signs of the interface, drawn from one file at the size in which they are shown.</summary>
internal static class IconSet
{
    private const string Path = "Assets/GameData/UI/icons.xml";
    private const float Grid = 24;

    private static readonly Lazy<Dictionary<string, IconPart[][]>> Layers = new(Read);

    public static PictureCells<IconKey> Cells { get; } = new(Draw);

    /// <summary>The parts of an icon, grouped by colour; none for an unknown name.</summary>
    public static IconPart[][] Get(string name) => Layers.Value.GetValueOrDefault(name, []);

    private static Coverage? Draw(IconKey key)
    {
        var raster = new ShapeRaster(key.Size);
        // The lines are scaled before drawing, so edges are computed for the final pixels: size 48
        // doubles the coordinates and widths.
        var scale = key.Size / Grid;
        foreach (var part in Get(key.Name)[key.Layer])
        {
            Vector2[][] lines = [.. part.Lines.Select(l => l.Select(p => p * scale).ToArray())];
            if (part.Filled) raster.Fill(lines);
            else
                foreach (var line in lines) raster.Stroke(line, part.Width * scale);
        }
        return raster.Count();
    }

    private static Dictionary<string, IconPart[][]> Read()
    {
        // Each icon needs a name of its own, as a missing or repeated one makes ToDictionary
        // throw.
        if (Assets.Load<string>(Path) is { } text) return XElement.Parse(text).Elements("icon").ToDictionary(e => (string)e.Attribute("name")!, ReadIcon);
        Log.Warn($"{Path} is missing: the interface has no icons.");
        return [];
    }

    private static IconPart[][] ReadIcon(XElement icon)
    {
        var layers = new List<List<IconPart>>();
        foreach (var part in icon.Elements().Select(ReadPart))
        {
            // Only neighbours of equal colour share a layer, which keeps the drawing order: red,
            // plain, red gives three layers.
            if (layers.Count == 0 || layers[^1][0].Color != part.Color) layers.Add([]);
            layers[^1].Add(part);
        }
        return [.. layers.Select(l => l.ToArray())];
    }

    private static IconPart ReadPart(XElement e) => new(
        e.Name == "circle"
            ? [IconPath.Circle(new Vector2((float)e.Attribute("x")!, (float)e.Attribute("y")!), (float)e.Attribute("r")!)]
            : IconPath.Parse((string)e.Attribute("d")!),
        (bool?)e.Attribute("fill") ?? false,
        (float?)e.Attribute("width") ?? 2.4f,
        (string?)e.Attribute("color") is { } color ? Color.Parse(color) : null);
}
