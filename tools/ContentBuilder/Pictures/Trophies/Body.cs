/*
 * Collects the mesh of one trophy in a single Shapes, which Save writes out. Turned, Rod and Ball
 * each describe a surface as a function of two shares and leave corners, normals and triangles to
 * Sheet. Cut-out figures add their own corners with Corner and join them with Face. Parts are only
 * added, never merged, so they may run into each other.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Stadium;

namespace ContentBuilder.Pictures.Trophies;

/// <summary>A trophy in the making: z is up, the front looks along y.</summary>
internal sealed class Body
{
    /// <summary>
    /// Step to either side of a point, in shares of the sheet, from which Sheet measures its
    /// slopes.
    /// </summary>
    private const float Near = .002f;

    private readonly Shapes shapes = new();

    public void Save(string folder, string name) => shapes.Save(folder, name);

    /// <summary>A surface over two numbers from 0 to 1.</summary>
    public void Sheet(int columns, int rows, Coat coat, Func<float, float, Vector3> place)
    {
        // Shapes may already hold other parts, so the triangles count from the index of this
        // sheet's first corner. This relies on Add giving out indexes in a row.
        var first = -1;
        for (var j = 0; j <= rows; j++)
        {
            for (var i = 0; i <= columns; i++)
            {
                float u = i / (float)columns, v = j / (float)rows;
                var along = place(u + Near, v) - place(u - Near, v);
                // The row share is clamped because a sheet ends at 0 and 1. The column share may
                // step past them, so place must accept values slightly outside; round bodies
                // simply go on turning there.
                var up = place(u, Math.Min(1, v + Near)) - place(u, Math.Max(0, v - Near));
                // The normal faces outwards when u runs counterclockwise seen from above and v
                // runs upwards. An outline given from the top down would turn it inwards.
                var normal = Vector3.Cross(along, up);
                // Where a round body closes to a point, all columns meet and the cross product
                // vanishes. Normalizing it would give NaN, so such a corner faces up.
                var facing = normal.LengthSquared() < 1e-14f ? Vector3.UnitZ : Vector3.Normalize(normal);
                var index = shapes.Add(place(u, v), facing, Vector2.Zero, coat.Colour, coat.Metal);
                if (first < 0) first = index;
            }
        }
        for (var j = 0; j < rows; j++)
        {
            for (var i = 0; i < columns; i++)
            {
                // A row has columns + 1 corners. With 40 columns, the cell at a has its right
                // neighbour at a + 1 and the two above at a + 41 and a + 42.
                var a = first + j * (columns + 1) + i;
                shapes.Triangle(a, a + 1, a + columns + 2);
                shapes.Triangle(a, a + columns + 2, a + columns + 1);
            }
        }
    }

    /// <summary>Turned on a lathe.</summary>
    /// <param name="outline">Radius and height, from below.</param>
    /// <param name="wave">Makes the round uneven: a factor for each angle and height share.</param>
    public void Turned(Coat coat, IReadOnlyList<Vector2> outline, Func<float, float, float>? wave = null, bool isSharp = false) =>
        Sheet(wave == null ? 40 : 72, (outline.Count - 1) * (isSharp ? 1 : 5), coat, (u, v) =>
        {
            var p = isSharp ? Corner(outline, v) : Curve(outline, v);
            var angle = u * MathF.Tau;
            var radius = p.X * (wave?.Invoke(angle, v) ?? 1);
            var (sin, cos) = MathF.SinCos(angle);
            return new(radius * cos, radius * sin, p.Y);
        });

    /// <summary>A round rod along a curve, thinner at its ends.</summary>
    public void Rod(Coat coat, IReadOnlyList<Vector3> way, float radius, float ends = .7f) =>
        Sheet(10, way.Count * 5, coat, (u, v) =>
        {
            var axis = Vector3.Normalize(Curve(way, Math.Min(1, v + .01f)) - Curve(way, Math.Max(0, v - .01f)));
            // The helper direction must not run along the axis, or the cross product vanishes; a
            // rod that runs nearly along y therefore takes x.
            var side = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) < .95f ? Vector3.UnitY : Vector3.UnitX));
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return Curve(way, v) + (side * cos + Vector3.Cross(axis, side) * sin) * radius * Ramp.Lerp(ends, 1, MathF.Sin(v * MathF.PI));
        });

    /// <summary>
    /// Relief gets the unit direction from the centre and returns a factor for the radius. It
    /// raises the grid from 32 by 20 to 144 by 90, so that fine shapes have corners to show on.
    /// </summary>
    public void Ball(Coat coat, Vector3 centre, float radius, Func<Vector3, float>? relief = null) =>
        Sheet(relief == null ? 32 : 144, relief == null ? 20 : 90, coat, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            var (ring, height) = MathF.SinCos(v * MathF.PI);
            // The minus sign starts the rows at the lower pole, which keeps the normals outwards.
            var way = new Vector3(ring * cos, ring * sin, -height);
            return centre + way * radius * (relief?.Invoke(way) ?? 1);
        });

    /// <summary>Corners for the walls and faces of cut-out figures.</summary>
    public int Corner(Vector3 place, Vector3 normal, Coat coat) => shapes.Add(place, Vector3.Normalize(normal), Vector2.Zero, coat.Colour, coat.Metal);

    /// <summary>
    /// The four corners must follow each other round the face, as it is split along the line from a
    /// to c.
    /// </summary>
    public void Face(int a, int b, int c, int d)
    {
        shapes.Triangle(a, b, c);
        shapes.Triangle(a, c, d);
    }

    private static Vector2 Corner(IReadOnlyList<Vector2> line, float t)
    {
        var at = Math.Clamp(t, 0, 1) * (line.Count - 1);
        // At t = 1 the index would be the last point, which has no successor; the cap keeps the
        // last piece and gives it the full share. The line needs at least two points.
        var i = Math.Min((int)at, line.Count - 2);
        return Vector2.Lerp(line[i], line[i + 1], at - i);
    }

    public static Vector2 Curve(IReadOnlyList<Vector2> line, float t)
    {
        var p = Curve([.. line.Select(static q => new Vector3(q, 0))], t);
        return new(p.X, p.Y);
    }

    /// <summary>A smooth way through all points.</summary>
    private static Vector3 Curve(IReadOnlyList<Vector3> line, float t)
    {
        var at = Math.Clamp(t, 0, 1) * (line.Count - 1);
        var i = Math.Min((int)at, line.Count - 2);
        // The end points stand in for their missing neighbours.
        Vector3 a = line[Math.Max(0, i - 1)], b = line[i], c = line[i + 1], d = line[Math.Min(line.Count - 1, i + 2)];
        var f = at - i;
        // A Catmull-Rom piece: f = 0 gives exactly b and f = 1 exactly c, so the way meets its
        // points, but between them it may swing a little beyond.
        return .5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * f * f + (3 * b - a - 3 * c + d) * f * f * f);
    }
}
