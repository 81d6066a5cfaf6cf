using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>A supporter's flag, in the same two stand-in colours as the crowd.</summary>
internal static class FlagPaint
{
    private static readonly Vector3 First = new(1, 0, 1), Second = new(0, 0, 1);

    public static Picture Paint() => Picture.Paint(128, 84, static (x, y) =>
    {
        var away = new Vector2(x - 64, y - 42).Length();
        var ring = away is > 17 and < 25;
        return Colours.Opaque(ring || away >= 25 && y is >= 28 and < 56 ? Second : First);
    });
}
