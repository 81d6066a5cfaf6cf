using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.Stadium;

/// <summary>What is printed round the tunnel's door: the title above it, and below that a wall of sponsors' plates.</summary>
internal static class TunnelPaint
{
    private const int Wide = 1024, High = 768, TitleHigh = 208, WallWide = 512, PlateWide = 170, PlateHigh = 70;

    private static readonly Vector3 Navy = Rgb(0x101A38), Blue = Rgb(0x1C3F94), Lime = Rgb(0xC8F542);

    /// <summary>Lower left and upper right corner in the picture.</summary>
    public static (Vector2 From, Vector2 To) Title { get; } = (new(0, 1 - (TitleHigh - 1f) / High), Vector2.One);

    public static (Vector2 From, Vector2 To) Sponsors { get; } = (Vector2.Zero, new((float)WallWide / Wide, 1 - (TitleHigh + 1f) / High));

    public static Picture Paint()
    {
        var title = Lettering.Draw("HALVORINE", Wide / 2, TitleHigh * .36f);
        var names = Array.ConvertAll(BoardPaint.Sponsors, static sponsor => Lettering.Draw(sponsor.Text, PlateWide - 36, PlateHigh * .3f));
        return Picture.Paint(Wide, High, (x, y) => Opaque(y < TitleHigh ? Banner(x, y, title) : Wall(x, y - TitleHigh, names)));
    }

    private static Vector3 Banner(int x, int y, Lettering title)
    {
        var outwards = MathF.Abs(x - Wide / 2f);
        var ground = Mix(Blue, Navy, Ramp.Step(0, Wide / 2f, outwards));
        // three chevrons on each side point to the name
        var slant = outwards - MathF.Abs(y - TitleHigh / 2f) * .6f - 310;
        var chevron = slant is > 0 and < 120 && MathF.Abs(y - TitleHigh / 2f) < 44 ? Ramp.Edge(MathF.Abs(slant % 40 - 20) - 9) : 0;
        return Mix(Mix(ground, Lime, chevron), Vector3.One, title.In(Wide, TitleHigh, x, y));
    }

    private static Vector3 Wall(int x, int y, Lettering[] names)
    {
        int u = x % PlateWide, v = y % PlateHigh;
        if (u is < 7 or > PlateWide - 7 || v is < 7 or > PlateHigh - 7) return Navy;
        var which = (x / PlateWide + y / PlateHigh * 3) % names.Length;
        var (sponsor, name) = (BoardPaint.Sponsors[which], names[which]);
        return Mix(Rgb(sponsor.Ground), Rgb(sponsor.Ink), name.In(PlateWide, PlateHigh, u, v));
    }
}
