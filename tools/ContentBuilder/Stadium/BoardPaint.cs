using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.Stadium;

/// <summary>Eight invented sponsors side by side, all on dark grounds, before which ball and posts can be seen.</summary>
internal static class BoardPaint
{
    private const int Wide = 512, High = 64;

    public static readonly (string Text, int Ground, int Ink, int Accent)[] Sponsors =
    [
        ("VELMORA", 0x9C0E28, 0xFFFFFF, 0xFFD24A),
        ("Ostrander & Pell", 0x0B1E5B, 0xFFFFFF, 0x59C3FF),
        ("KORVANE AIR", 0x0B4F8A, 0xE8F2FF, 0xFF4A5A),
        ("tindrel", 0x07424A, 0xB8F34A, 0xFFFFFF),
        ("BRISK ISLE TEA", 0x3A1A08, 0xFFC72C, 0xE0562A),
        ("Quillfern", 0x5B2A86, 0xFFFFFF, 0xFF8AD8),
        ("HALVORINE", 0x05070D, 0xF6F8FF, 0x2F7BFF),
        ("Dravik Tools", 0x1E1F24, 0xFF7A1A, 0xFFFFFF),
    ];

    public static Picture Paint()
    {
        var texts = Sponsors.Select(static s => Lettering.Draw(s.Text, Wide - 120, High * .62f)).ToArray();
        return Picture.Paint(Wide * Sponsors.Length, High, (x, y) =>
        {
            var (i, u) = (x / Wide, x % Wide);
            var sponsor = Sponsors[i];
            var ground = Rgb(sponsor.Ground) * (.82f + .18f * MathF.Sin(y * MathF.PI / High));
            // slanted bars where it meets its own next copy
            var slant = MathF.Abs((u + Wide / 2) % Wide - Wide / 2 + (y - High / 2) * .5f);
            if (slant is < 7 or > 14 and < 20) ground = Rgb(sponsor.Accent);
            return Opaque(Mix(ground, Rgb(sponsor.Ink), texts[i].In(Wide, High, u, y)));
        });
    }
}
