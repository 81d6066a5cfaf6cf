using System.Numerics;
using static ContentBuilder.Stadium.Stands;

namespace ContentBuilder.Stadium;

/// <summary>Boards of light round the pitch and along the front of the upper tier.</summary>
internal static class Boards
{
    /// <summary>Metres that the whole picture takes.</summary>
    private const float Picture = 56;

    private const float Height = .95f, Thickness = .45f, RibbonHeight = 1;
    private const float Wide = 39.4f, Corner = 57, End = 59, Long = 37.4f, Opening = 21;

    /// <summary>Round the pitch; the near side is open before the benches and the tunnel.</summary>
    private static readonly Vector3[] Line =
    [
        new(-End, 0, -Long), new(-End, 0, Long), new(-Corner, 0, Wide), new(Corner, 0, Wide), new(End, 0, Long), new(End, 0, -Long),
        new(Corner, 0, -Wide), new(Opening, 0, -Wide), new(-Opening, 0, -Wide), new(-Corner, 0, -Wide), new(-End, 0, -Long),
    ];

    /// <summary>The upper edges of all boards round the pitch.</summary>
    public static IEnumerable<(Vector3 From, Vector3 To)> Tops =>
        Line.Zip(Line.Skip(1)).Where(static ends => ends.First.X != Opening)
            .Select(static ends => (ends.First + new Vector3(0, Height, 0), ends.Second + new Vector3(0, Height, 0)));

    /// <summary>Part 0 shines, part 1 is the case behind.</summary>
    public static Shapes Round(bool near)
    {
        var shapes = new Shapes(2);
        var along = 0f;
        for (var i = 0; i + 1 < Line.Length; i++)
        {
            var (from, to) = (Line[i], Line[i + 1]);
            var end = along + Vector3.Distance(from, to) / Picture;
            var isGap = from.X == Opening;
            if (near == from.Z + to.Z < -Wide && !isGap) Board(shapes, from, to, along, end);
            along = end;
        }
        return shapes;
    }

    private static void Board(Shapes shapes, Vector3 from, Vector3 to, float left, float right)
    {
        var up = new Vector3(0, Height, 0);
        var back = Vector3.Cross(Vector3.Normalize(to - from), Vector3.UnitY) * Thickness;
        shapes.Quad(from, to, to + up + back * .3f, from + up + back * .3f, new(left, 0), new(right, 1), Vector3.One, Vector3.One);
        shapes.Quad(to + back, from + back, from + up + back * .36f, to + up + back * .36f, Roof.Grey(.17f), 1);
    }

    public static Shapes Ribbon()
    {
        var shapes = new Shapes();
        const float away = UpperFront - 1, low = UpperHeight + .1f - RibbonHeight;
        foreach (var piece in Outline.Pieces)
        {
            var (a, b) = (piece.Back.From, piece.Back.To);
            shapes.Quad(
                a.At(away, low), b.At(away, low), b.At(away, low + RibbonHeight), a.At(away, low + RibbonHeight),
                new(-piece.From.Along(away) / Picture, 0), new(-piece.To.Along(away) / Picture, 1), Vector3.One, Vector3.One);
        }
        return shapes;
    }
}
