using System.Numerics;
using static ContentBuilder.Stadium.Stands;

namespace ContentBuilder.Stadium;

/// <summary>Boards of light round the pitch and along the front of the upper tier.</summary>
internal static class Boards
{
    /// <summary>Metres that the whole picture takes.</summary>
    private const float Picture = 56;

    private const float Height = .95f, Thickness = .45f, Wide = 39.4f, End = 59, RibbonHeight = 1;

    /// <summary>Part 0 shines, part 1 is the case behind.</summary>
    public static Shapes Round()
    {
        var shapes = new Shapes(2);
        foreach (var side in new[] { 1, -1 })
        {
            // the near side stays open before the tunnel and the benches
            if (side > 0) Board(new(-57 * side, 0, Wide * side), new(57 * side, 0, Wide * side));
            else
            {
                Board(new(57, 0, -Wide), new(21, 0, -Wide));
                Board(new(-21, 0, -Wide), new(-57, 0, -Wide));
            }
            Board(new(End * side, 0, 37.4f * side), new(End * side, 0, -37.4f * side));
            Board(new(57 * side, 0, Wide * side), new(End * side, 0, 37.4f * side));
            if (side > 0) Board(new(-End, 0, 37.4f), new(-57, 0, Wide));
            else Board(new(End, 0, -37.4f), new(57, 0, -Wide));
        }
        return shapes;

        void Board(Vector3 from, Vector3 to)
        {
            var up = new Vector3(0, Height, 0);
            var along = Vector3.Normalize(to - from);
            var back = Vector3.Cross(along, Vector3.UnitY) * Thickness;
            shapes.Quad(from, to, to + up + back * .3f, from + up + back * .3f, new(0, 0), new((to - from).Length() / Picture, 1), Vector3.One, Vector3.One);
            shapes.Quad(to + back, from + back, from + up + back * .36f, to + up + back * .36f, Roof.Grey(.17f), 1);
            foreach (var end in new[] { from, to }) shapes.Quad(end, end + back, end + up + back * .36f, end + up + back * .3f, Roof.Grey(.13f), 1);
        }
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
