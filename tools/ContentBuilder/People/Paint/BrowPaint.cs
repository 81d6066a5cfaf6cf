using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>Eyebrows as transparent overlays for both sexes, in the colour of the hair.</summary>
public sealed class BrowPaint(FaceRelief relief, BrowPaint.Style style, Vector3 hair)
{
    /// <param name="Raise">How much higher than usual it lies, in millimetres.</param>
    public readonly record struct Style(string Name, float Thickness, float Arch, float Raise = 0);

    /// <summary>Half as large as the face: each team has a dozen different ones in memory.</summary>
    public Picture Paint() => Picture.Paint(FaceRelief.Size / 2, FaceRelief.Size / 2, (x, y) => Texel(x * 2 + 1, y * 2 + 1));

    private Vector4 Texel(int x, int y)
    {
        if (!relief.TryGet(x, y, out var p, out _) || p.Z < 40) return new(hair, 0);
        var side = p.X > 0 ? 1 : -1;
        var t = (MathF.Abs(p.X) - 12) / 38;
        if (t is < -.15f or > 1.15f) return new(hair, 0);
        // the inner end is as high as the outer one, else the face looks angry
        var middle = Through(t, -.2f, 16, 0, 16.3f, .62f, 17.8f + style.Arch * 1.5f, 1.1f, 13.2f) + .3f * side + style.Raise;
        var half = 3.7f * style.Thickness * Through(t, -.15f, .6f, .25f, 1, .6f, 1, 1.1f, .35f);
        var strand = Noise.Value(p.X * .9f * side - p.Y * Lerp(.9f, .15f, Step(0, .5f, t)), p.Y * .35f + p.X * .25f * side + 30);
        var area = Step(1.25f, .50f, MathF.Abs(p.Y - middle) / half + (strand - .5f) * .55f) * Step(-.15f, .22f, t) * Step(1.12f, .86f, t);
        return new(hair, area * (.62f + .34f * strand));
    }
}
