using System.Xml.Linq;

namespace Platform;

/// <summary>Reads .anim files: what a clip changes, written by hand.</summary>
/// <example><![CDATA[
/// <clip length="0.8" loop="true">
///   <track property="Image.color"><key time="0" value="#FFFFFFFF"/><key time="0.4" value="#FFFFFF40" ease="InOutSine"/></track>
///   <track path="title" property="scale"><key time="0" value="0"/><key time="0.3" value="1" ease="OutBack"/></track>
///   <event time="0.3" method="OnShown"/>
/// </clip>
/// ]]></example>
internal static class PropertyClipFile
{
    public static AnimationClip Read(string xml)
    {
        var clip = XElement.Parse(xml);
        PropertyTrack[] tracks = [.. clip.Elements("track").Select(ReadTrack)];
        var last = tracks.Max(static t => (float?)t.Keys[^1].Time) ?? 0;
        return new AnimationClip
        {
            Length = (float?)clip.Attribute("length") ?? last,
            Loop = (bool?)clip.Attribute("loop") ?? false,
            Properties = tracks,
            Events = [.. clip.Elements("event")
                .Select(static e => new ClipEvent((float)e.Attribute("time")!, (string)e.Attribute("method")!))
                .OrderBy(static e => e.Time)],
        };
    }

    private static PropertyTrack ReadTrack(XElement track)
    {
        PropertyKey[] keys = [.. track.Elements("key").Select(ReadKey).OrderBy(static k => k.Time)];
        var property = (string)track.Attribute("property")!;
        if (keys.Length == 0) throw new FormatException($"{property} has no keys.");
        return new PropertyTrack((string?)track.Attribute("path") ?? "", property, keys);
    }

    private static PropertyKey ReadKey(XElement key) =>
        new((float)key.Attribute("time")!, Value((string)key.Attribute("value")!), Enum.Parse<Ease>((string?)key.Attribute("ease") ?? nameof(Ease.Linear)));

    /// <summary>Numbers, a switch or a colour. One number alone stands for all, as for an even scale.</summary>
    private static Vector4 Value(string text)
    {
        if (text is "true" or "false") return new Vector4(text == "true" ? 1 : 0);
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (!float.TryParse(parts[0], System.Globalization.CultureInfo.InvariantCulture, out var first)) return Styles.ParseColor(text);
        if (parts.Length == 1) return new Vector4(first);
        var numbers = TemplateValues.Numbers(text, parts.Length);
        return new Vector4(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3));
    }
}
