using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>One square metre of a goal net with eight by eight meshes; alpha is the yarn.</summary>
internal static class NetPaint
{
    private const int Mesh = 32, Meshes = 8;

    public static Picture Paint() => Picture.Paint(Mesh * Meshes, Mesh * Meshes, static (x, y) =>
    {
        var away = MathF.Min(MathF.Min(x % Mesh, Mesh - x % Mesh), MathF.Min(y % Mesh, Mesh - y % Mesh));
        return new Vector4(.95f, .96f, 1, Math.Clamp(2.6f - away, 0, 1) * .95f);
    });
}
