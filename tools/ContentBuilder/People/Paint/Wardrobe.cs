using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.People;

/// <summary>All textures of clothes, by file name.</summary>
public static class Wardrobe
{
    private static readonly Vector3 Ink = Rgb(0x16161A);

    private static readonly DigitPaint.Style[] Digits =
        [new("white", Rgb(0xF8F8F8), null), new("black", Ink, null), new("black_outline", Rgb(0xF8F8F8), Ink)];

    // upper and accent
    private static readonly (string Name, Vector3 Upper, Vector3 Accent)[] Boots =
    [
        ("shoe", Rgb(0x26262C), Rgb(0xF2F2F2)), ("shoe_3", Rgb(0x202028), Rgb(0xF2F2F2)), ("shoe_4", Rgb(0x1E2026), Rgb(0x7C8896)),
        ("shoe_9", Rgb(0x2FB6F0), Rgb(0xF4F4F4)), ("shoe_10", Rgb(0xE23A8E), Rgb(0x22222A)), ("shoe_13", Rgb(0xF0F0EE), Rgb(0x24262E)),
    ];

    private static readonly (string Name, Vector3 Back, Vector3 Accent)[] Gloves =
    [
        ("glove_1", Rgb(0xF0F0EE), Rgb(0x1E1E24)), ("glove_2", Rgb(0xF4F4F4), Rgb(0xE0283C)),
        ("glove_3", Rgb(0xC8E83A), Rgb(0x1D2A4A)), ("glove_4", Rgb(0x2458C8), Rgb(0xF4F4F4)),
    ];

    public static IEnumerable<(string Path, Func<Picture> Paint)> Pictures(Figure man)
    {
        yield return ("clothup/jersey_up_white", () => ClothPaint.Coat(man));
        yield return ("clothup/shirt_referee_1", () => ClothPaint.Referee(man));
        yield return ("clothdown/jersey_down_white", () => ClothPaint.Shorts(man));
        yield return ("socks/sock_white", () => ClothPaint.Socks(man));
        foreach (var (number, border) in CoatPattern.All) yield return ($"clothup/jersey_up_white{number}", () => CoatPattern.Paint(border));
        foreach (var (number, border) in LowerPattern.Shorts) yield return ($"clothdown/jersey_down_white{number}", () => LowerPattern.PaintShorts(border));
        foreach (var (number, border) in LowerPattern.Socks) yield return ($"socks/sock_white{number}", () => LowerPattern.PaintSocks(border));
        foreach (var style in Digits)
        {
            for (var digit = 0; digit < 10; digit++)
            {
                var d = digit;
                yield return ($"coat_number/{style.Name}/{d}", () => DigitPaint.Paint(d, style));
            }
        }
        foreach (var (name, upper, accent) in Boots) yield return ($"shoe/{name}", () => BootPaint.Paint(man, upper, accent));
        foreach (var (name, back, accent) in Gloves) yield return ($"glove/{name}", () => GlovePaint.Paint(back, accent));
    }
}
