using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>A supporter's flag, in the same two stand-in colours as the crowd.</summary>
internal static class FlagPaint
{
    private static readonly Vector3 First = new(1, 0, 1), Second = new(0, 0, 1);

    public static Picture Paint() => Picture.Paint(128, 84, static (x, y) => Colours.Opaque((x / 32 + y / 28) % 2 == 0 ? First : Second));
}
