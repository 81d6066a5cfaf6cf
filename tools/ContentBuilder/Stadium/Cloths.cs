using System.Numerics;
using static ContentBuilder.Stadium.Stands;

namespace ContentBuilder.Stadium;

/// <summary>Large flags of the two teams. Each looks towards -z, its picture upright.</summary>
internal static class Cloths
{
    /// <summary>Hangs on a wall from its origin.</summary>
    public static Shapes Banner() => Sheet(new(-1.6f, -2.1f, 0), new(3.2f, 0, 0), new(0, 2.1f, 0), 4, 1);

    /// <summary>Lies on the hands of some hundred people in the lower tier, from its front row at the origin.</summary>
    public static Shapes OverHeads()
    {
        const int rows = 15;
        return Sheet(new(-10, 1.8f, 0), new(20, 0, 0), new(0, rows * LowerRise, rows * RowDepth), 16, 10);
    }

    /// <summary>Spread out on the grass.</summary>
    public static Shapes OnPitch() => Sheet(new(-6, .25f, -4), new(12, 0, 0), new(0, 0, 8), 10, 6);

    private static Shapes Sheet(Vector3 corner, Vector3 across, Vector3 up, int columns, int rows)
    {
        var shapes = new Shapes();
        var normal = Vector3.Normalize(Vector3.Cross(up, across));
        for (var r = 0; r <= rows; r++)
        {
            for (var c = 0; c <= columns; c++)
            {
                Vector2 at = new(c / (float)columns, r / (float)rows);
                var i = shapes.Add(corner + across * at.X + up * at.Y, normal, at, Vector3.One);
                if (c == columns || r == rows) continue;
                shapes.Triangle(i, i + columns + 1, i + columns + 2);
                shapes.Triangle(i, i + columns + 2, i + 1);
            }
        }
        return shapes;
    }
}
