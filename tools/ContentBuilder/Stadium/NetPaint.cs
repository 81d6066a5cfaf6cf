using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>Four by four meshes of a goal net; alpha is the yarn.</summary>
internal static class NetPaint
{
    public static Picture Paint() => Picture.Paint(128, 128, static (x, y) =>
    {
        var away = MathF.Min(MathF.Min(x % 32, 32 - x % 32), MathF.Min(y % 32, 32 - y % 32));
        return new Vector4(.95f, .96f, 1, Math.Clamp(2.3f - away, 0, 1) * .9f);
    });
}
