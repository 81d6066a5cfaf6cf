using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.TrophyRoom;

internal static class GalleryPaint
{
    private const int Wide = 256, High = 512;

    /// <summary>Walnut, with its grain running up.</summary>
    public static Picture Wood() => Picture.Paint(Wide, High, static (x, y) =>
    {
        var rings = MathF.Sin(x * .21f + Noise.Cloud(x / 60f, y / 170f, 3) * 16);
        var pores = Noise.Value(x * .9f, y * .03f);
        return Opaque(Mix(Rgb(0x3A2014), Rgb(0x6B4226), .35f + .16f * rings + .35f * pores));
    });

    /// <summary>The cone of a lamp at the top, and the pool that it makes at the foot.</summary>
    public static Picture Beam() => Picture.Paint(Wide, High, static (x, y) =>
    {
        var across = (x + .5f) / Wide * 2 - 1;
        var down = (y + .5f) / High;
        var cone = Ramp.Bell(across / (.14f + .62f * down)) * Ramp.Lerp(.8f, .3f, MathF.Sqrt(down)) * Ramp.Step(0, .02f, down);
        var pool = Ramp.Bell(across / .72f) * Ramp.Bell((down - .965f) / .022f) * .55f;
        return new Vector4(Rgb(0xFFE2A6), MathF.Min(1, cone * Ramp.Step(1, .93f, down) + pool) * Ramp.Step(1, .78f, MathF.Abs(across)));
    });
}
