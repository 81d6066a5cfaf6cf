using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>A boot, painted in space: knitted collar, laces, heel panel and dots, toe grip, sole plate.</summary>
public static class BootPaint
{
    private const int Size = 256;

    private static readonly Vector3 Plate = Rgb(0x222228);

    public static Picture Paint(Figure figure, Vector3 upper, Vector3 accent)
    {
        var map = new SurfaceMap(figure.Boots, Size, Size);
        return Picture.Paint(Size, Size, (x, y) =>
        {
            if (!map.TryGet(x, y, out var p, out var normal)) return Opaque(upper);
            // from the middle of the foot, in millimetres
            p = new Vector3(MathF.Abs(p.X) - .104f, p.Y, p.Z) * 1000;
            return Opaque(Texel(p, normal, upper, accent) * (.98f + .04f * Noise.Hash(x, y)));
        });
    }

    private static Vector3 Texel(Vector3 p, Vector3 normal, Vector3 upper, Vector3 accent)
    {
        var colour = Mix(upper, upper * .80f, Step(60, -40, p.Z));
        colour = Mix(colour, accent, Mark(p));
        colour = Mix(colour, upper * .72f, .8f * Edge((MathF.Sin(p.Z * .85f) * MathF.Sin(p.X * .85f) - .35f) * -6) * Step(140, 165, p.Z) * Step(30, 40, p.Y));
        colour = Mix(colour, Laces(p, upper, accent), Edge(MathF.Abs(p.X) - 12) * Step(8, 12, p.Z) * Step(92, 88, p.Z) * Step(.35f, .5f, normal.Y));
        colour = Mix(colour, accent * .85f, Edge(101 - p.Y));
        colour = Mix(colour, Mix(accent, Plate, .3f), Edge(p.Y - 24));
        return Mix(colour, Plate, Edge(p.Y - 18.5f));
    }

    /// <summary>A heel panel with a curved front, and a row of shrinking dots along the side.</summary>
    private static float Mark(Vector3 p)
    {
        var mark = Edge(p.Z + 34 - 9 * MathF.Cos((p.Y - 50) * .05f)) * Edge(p.Y - 92);
        var radius = 8f;
        for (float z = -8; radius > 2; z += radius * 2 + 2, radius -= 1.5f)
            mark = MathF.Max(mark, Edge(new Vector2(p.Z - z, p.Y - 43).Length() - radius) * Step(14, 20, MathF.Abs(p.X)));
        return mark;
    }

    private static Vector3 Laces(Vector3 p, Vector3 upper, Vector3 accent)
    {
        var lace = Edge(MathF.Abs((p.Z + 100) % 13 - 6.5f) - 2.4f);
        return Mix(upper * .55f, Mix(Rgb(0xF6F6F4), accent, .1f), lace);
    }
}
