using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.Stadium;

/// <summary>Eight invented sponsors side by side.</summary>
internal static class BoardPaint
{
    private const int Wide = 512, High = 64;

    private static readonly (string Text, int Ground, int Ink, int Accent)[] Sponsors =
    [
        ("VELMORA", 0xC8102E, 0xFFFFFF, 0xFFD24A),
        ("Ostrander & Pell", 0x0B1E5B, 0xFFFFFF, 0x59C3FF),
        ("KORVANE AIR", 0xF4F5F8, 0x0A2A66, 0xE4002B),
        ("tindrel", 0x0A7A5A, 0xFFFFFF, 0xB8F34A),
        ("BRISK ISLE TEA", 0xFFC72C, 0x3A1A00, 0xB3261E),
        ("Quillfern", 0x5B2A86, 0xFFFFFF, 0xFF8AD8),
        ("HALVORINE", 0x05070D, 0xF6F8FF, 0x2F7BFF),
        ("Dravik Tools", 0xE85D04, 0xFFFFFF, 0x1A1A1A),
    ];

    public static Picture Paint()
    {
        var texts = Sponsors.Select(static s => Lettering.Draw(s.Text, Wide - 120, High * .62f)).ToArray();
        return Picture.Paint(Wide * Sponsors.Length, High, (x, y) =>
        {
            var (i, u) = (x / Wide, x % Wide);
            var sponsor = Sponsors[i];
            var ground = Rgb(sponsor.Ground) * (.82f + .18f * MathF.Sin(y * MathF.PI / High));
            // two slanted bars at either end
            var slant = MathF.Min(u + y * .5f, Wide - u + (High - y) * .5f);
            if (slant is > 22 and < 34 or > 40 and < 46) ground = Rgb(sponsor.Accent);
            return Opaque(Mix(ground, Rgb(sponsor.Ink), texts[i][u - (Wide - texts[i].Width) / 2, y - (High - texts[i].Height) / 2]));
        });
    }
}
