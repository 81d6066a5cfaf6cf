using System.Globalization;
using System.Xml.Linq;

namespace Platform;

/// <summary>The named colours and text styles of the interface, from one file.</summary>
public static class Styles
{
    private const string Path = "Assets/GameData/UI/styles.xml";

    private static readonly Lazy<(Dictionary<string, Color> Colors, Dictionary<string, Look> Looks)> Named = new(Read);

    /// <summary>Reads a name or a hex number, with a share of its opacity if one follows: "white 10%".</summary>
    public static bool TryColor(string text, out Color color)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        color = default;
        if (parts.Length is 0 or > 2 || !Color.TryParse(parts[0], out color) && !Named.Value.Colors.TryGetValue(parts[0], out color)) return false;
        if (parts.Length == 1) return true;
        if (!parts[1].EndsWith('%') || !float.TryParse(parts[1][..^1], NumberStyles.Float, CultureInfo.InvariantCulture, out var percent)) return false;
        color = color.Faded(percent / 100);
        return true;
    }

    public static Color ParseColor(string text) => TryColor(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour");

    /// <summary>A colour by its name alone; white for an unknown one.</summary>
    internal static Color Get(string name) => Named.Value.Colors.GetValueOrDefault(name, Color.White);

    /// <summary>The text style of this name; an unknown name gives the plain one.</summary>
    internal static Look Look(string name) => Named.Value.Looks.GetValueOrDefault(name, Platform.Look.Plain);

    private static (Dictionary<string, Color>, Dictionary<string, Look>) Read()
    {
        var colors = new Dictionary<string, Color>(StringComparer.Ordinal);
        var looks = new Dictionary<string, Look>(StringComparer.Ordinal);
        if (Assets.Load<string>(Path) is not { } text)
        {
            Log.Warn($"{Path} is missing: texts and colours of the interface are plain.");
            return (colors, looks);
        }
        var root = XElement.Parse(text);
        foreach (var e in root.Elements("color")) colors[(string)e.Attribute("name")!] = Color.Parse((string)e.Attribute("value")!);
        foreach (var e in root.Elements("look")) looks[(string)e.Attribute("name")!] = ReadLook(e, colors);
        return (colors, looks);
    }

    private static Look ReadLook(XElement e, Dictionary<string, Color> colors) => new(
        new FontKind(Enum.Parse<FontWidth>((string)e.Attribute("width")!), (string)e.Attribute("weight")!, false),
        (float)e.Attribute("size")!,
        colors[(string?)e.Attribute("color") ?? "white"],
        (bool?)e.Attribute("capitals") ?? false,
        (float?)e.Attribute("charSpace") ?? 0);
}
