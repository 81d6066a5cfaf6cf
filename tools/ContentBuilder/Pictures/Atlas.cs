using System.Xml.Linq;
using ContentBuilder.Pictures.Sprites;

namespace ContentBuilder.Pictures;

/// <summary>Writes the folder of one atlas, with the borders of its stretched sprites.</summary>
internal static class Atlas
{
    public static void Save(string folder, IEnumerable<Sprite> sprites)
    {
        var all = sprites.ToArray();
        Parallel.ForEach(all, sprite => sprite.Picture.Finish().Save(Path.Combine(folder, $"{sprite.Name}.png")));
        var borders = all.Where(static s => s.Border != null)
            .Select(static s => new XElement("sprite", new XAttribute("name", s.Name), new XAttribute("border", s.Border!)));
        if (borders.Any()) new XElement("atlas", borders).Save(Path.Combine(folder, "atlas.xml"));
    }
}
