using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>A boot: upper, laces, flashes, dark sole.</summary>
public static class BootPaint
{
    private const int Size = 256;

    public static Picture Paint(Figure figure, Vector3 upper, Vector3 accent)
    {
        var map = new SurfaceMap(figure.Boots, Size, Size);
        return Picture.Paint(Size, Size, (x, y) =>
        {
            var height = map.TryGet(x, y, out var p, out _) ? p.Y : 1;
            return Opaque(height < .020f ? Rgb(0x24242A) * .75f : height < .027f ? accent * .8f : Upper(x / 255f, y / 255f, upper, accent));
        });
    }

    private static Vector3 Upper(float along, float round, Vector3 upper, Vector3 accent)
    {
        if (along < .08f) return accent * .5f;
        var isTongue = along is > .40f and < .70f && MathF.Abs(round - .25f) < .10f;
        if (isTongue) return Mix(upper * .35f, Rgb(0xF8F8F8), Edge(MathF.Sin(along * 110) * 3));
        var isSide = round is < .12f or > .38f && along is > .25f and < .66f;
        return isSide && MathF.Sin(along * 14 + round * 3) > .5f ? accent : upper;
    }
}
