/*
 * Builds, moves and outlines areas made of closed polygons. Each operation returns a new shape and
 * leaves the old one as it is. Mask fills what the lines wind around, so parts that run the same
 * way merge where they overlap; Drawn relies on this when it builds a stroke from many pieces.
 */
using System.Numerics;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>An area bounded by lines that close themselves; y runs down.</summary>
internal sealed record Shape(IReadOnlyList<Vector2[]> Lines)
{
    public static Shape Path(string text) => new(PathReader.Read(text));

    public static Shape Polygon(params Vector2[] corners) => new([corners]);

    public static Shape Box(float x, float y, float width, float height) =>
        Polygon(new(x, y), new(x + width, y), new(x + width, y + height), new(x, y + height));

    /// <summary>
    /// With equal radii the 48 points and the notches between them make 96 corners.
    /// </summary>
    public static Shape Circle(Vector2 centre, float radius) => Star(centre, radius, radius, 48);

    /// <summary>Points upwards; with equal radii a polygon.</summary>
    public static Shape Star(Vector2 centre, float outer, float inner, int points = 5) => new(
        [[.. Enumerable.Range(0, points * 2).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            return centre + new Vector2(sin, -cos) * (i % 2 == 0 ? outer : inner);
        })]]);

    public static Shape Join(IEnumerable<Shape> shapes) => new([.. shapes.SelectMany(static s => s.Lines)]);

    public (Vector2 From, Vector2 To) Bounds
    {
        get
        {
            // A shape without points throws, as there is nothing to aggregate.
            var points = Lines.SelectMany(static l => l);
            return (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        }
    }

    public Shape Moved(Matrix3x2 by) => Bent(p => Vector2.Transform(p, by));

    public Shape Bent(Func<Vector2, Vector2> by) => new([.. Lines.Select(l => Array.ConvertAll(l, p => by(p)))]);

    /// <summary>As large as fits into a box round a centre.</summary>
    public Shape Fit(Vector2 centre, Vector2 box)
    {
        var (from, to) = Bounds;
        var size = to - from;
        // The tighter side decides: 60 by 20 in a box of 42 by 42 is scaled by .7.
        var scale = MathF.Min(box.X / size.X, box.Y / size.Y);
        return Moved(Matrix3x2.CreateTranslation(-(from + to) / 2) * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(centre));
    }

    /// <summary>The lines themselves, drawn this wide with round corners.</summary>
    public Shape Drawn(float width) => new([.. Lines.SelectMany(l => Pieces(l, width / 2))]);

    /// <summary>As <see cref="Drawn"/>, all round.</summary>
    public Shape Rim(float width) => new Shape([.. Lines.Select(static l => l[0] == l[^1] ? l : [.. l, l[0]])]).Drawn(width);

    private static Vector2[] Joint(Vector2 at, float radius) => Star(at, radius, radius, 8).Lines[0];

    private static IEnumerable<Vector2[]> Pieces(Vector2[] line, float half)
    {
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var (a, b) = (line[i], line[i + 1]);
            // A piece without length has no direction, and normalizing it would give NaN.
            if (a == b) continue;
            var way = Vector2.Normalize(b - a) * half;
            var side = new Vector2(-way.Y, way.X);
            // Runs clockwise on the screen, as the joints do, so overlaps add up instead of
            // cancelling out.
            yield return [a - side, b - side, b + side, a + side];
            if (i > 0) yield return Joint(a, half);
        }
        // Only a closed line gets a joint at its start; open ends stay cut off straight.
        if (line.Length > 2 && line[0] == line[^1]) yield return Joint(line[0], half);
    }
}
