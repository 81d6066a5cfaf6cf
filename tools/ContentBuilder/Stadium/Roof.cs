using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Stadium.Outline;
using static ContentBuilder.Stadium.Stands;

namespace ContentBuilder.Stadium;

/// <summary>The wall between the tiers, the roof with its beams, and the lamps along its edge.</summary>
internal static class Roof
{
    /// <summary>Distance of the edge from the first row, and its height.</summary>
    public const float Rim = 13, Height = 33;

    private const float BackHeight = 35.5f;

    public static Shapes Build(Side side)
    {
        var shapes = new Shapes();
        foreach (var piece in Pieces.Where(p => p.Side == side))
        {
            var back = piece.Back;
            Boxes(shapes, piece, back);
            var end = UpperDepth + .4f;
            Wall(shapes, back, (UpperDepth, TopHeight), (end, BackHeight), Grey(.10f), Grey(.16f));
            // the underside catches light from the pitch, most at the edge
            Wall(shapes, back, (end, BackHeight), (25, 34.4f), Grey(.14f), Grey(.26f));
            Wall(shapes, back, (25, 34.4f), (Rim, Height), Grey(.26f), Grey(.46f));
            Wall(shapes, back, (Rim, Height - .2f), (Rim, Height + 1.3f), Grey(.74f), Grey(.92f));
            Wall(shapes, back, (Rim, Height + 1.3f), (end, BackHeight + 1.2f), Grey(.5f), Grey(.4f));
            Beam(shapes, back.From);
        }
        return shapes;
    }

    /// <summary>Banks of floodlights along the edge, each with its glare and a halo.</summary>
    public static Shapes Lamps()
    {
        var shapes = new Shapes();
        foreach (var piece in Banks())
        {
            for (var lamp = 0; lamp < 5; lamp++)
                shapes.Lamp(Vector3.Lerp(piece.From.At(Rim - .3f, Height + .5f), piece.To.At(Rim - .3f, Height + .5f), lamp / 4f), .9f, new(1, 1, 1));
            var middle = Vector3.Lerp(piece.From.At(Rim - .5f, Height + .5f), piece.To.At(Rim - .5f, Height + .5f), .5f);
            shapes.Lamp(middle, 5.5f, new(.74f, .83f, 1), .5f);
            shapes.Lamp(middle, 15, new(.42f, .56f, 1), .16f);
        }
        return shapes;
    }

    /// <summary>What hazy air shows of the floodlights' light.</summary>
    public static Shapes Beams()
    {
        var shapes = new Shapes();
        foreach (var piece in Banks())
        {
            var from = Vector3.Lerp(piece.From.At(Rim - .5f, Height + .4f), piece.To.At(Rim - .5f, Height + .4f), .5f);
            var to = Vector3.Lerp(from, from * new Vector3(.35f, 0, .1f), .62f);
            var side = Vector3.Normalize(piece.To.Place - piece.From.Place);
            shapes.Quad(from - side * 1.5f, from + side * 1.5f, to + side * 8, to - side * 8, Vector2.Zero, Vector2.One, Vector3.One, Vector3.One);
        }
        return shapes;
    }

    private static IEnumerable<Piece> Banks() => Pieces.Where(static p => p.Number % 3 != 2).Select(static p => p.Back);

    public static Vector3 Grey(float v) => new(v, v, v * 1.06f);

    /// <summary>Between the tiers; on the near side there is room for a terrace with lit windows behind.</summary>
    private static void Boxes(Shapes shapes, Piece piece, Piece back)
    {
        if (back != piece)
            shapes.Quad(
                piece.From.At(LowerDepth, LowerHeight), piece.To.At(LowerDepth, LowerHeight),
                back.To.At(LowerDepth, LowerHeight), back.From.At(LowerDepth, LowerHeight), Grey(.2f));
        Wall(shapes, back, (LowerDepth, LowerHeight), (LowerDepth, LowerHeight + .8f), Grey(.10f), Grey(.14f));
        Windows(shapes, back);
        Wall(shapes, back, (LowerDepth, LowerHeight + 2.2f), (UpperFront - 1, LowerHeight + 2.2f), Grey(.2f), Grey(.12f));
        Wall(shapes, back, (UpperFront - 1, UpperHeight + .1f), (UpperFront, UpperHeight), Grey(.3f), Grey(.3f));
    }

    /// <summary>Behind some of them there is light.</summary>
    private static void Windows(Shapes shapes, Piece back)
    {
        const int panes = 3;
        const float frame = .05f;
        Wall(shapes, back, (LowerDepth, LowerHeight + .8f), (LowerDepth, LowerHeight + 2.2f), Grey(.08f), Grey(.08f));
        for (var i = 0; i < panes; i++)
        {
            var glow = Noise.Hash(back.Number * panes + i, 71);
            var room = glow < .4f ? new Vector3(.11f, .13f, .19f) : new Vector3(.56f, .46f, .29f) * (.6f + .5f * glow);
            var (left, right) = (back.After((i + frame) / panes).From, back.After((i + 1 - frame) / panes).From);
            var depth = LowerDepth - .02f;
            Wall(shapes, back with { From = left, To = right }, (depth, LowerHeight + .88f), (depth, LowerHeight + 2.14f), room * .7f, room);
        }
    }

    private static void Beam(Shapes shapes, Point p)
    {
        var side = Vector3.Cross(p.Out, Vector3.UnitY) * .22f;
        var (rim, back) = (p.At(Rim + .2f, Height - 1.1f), p.At(UpperDepth, BackHeight - 2.6f));
        shapes.Quad(rim - side, rim + side, back + side, back - side, Grey(.40f));
        shapes.Quad(rim + side, back + side, back + side + Vector3.UnitY * 2.4f, rim + side + Vector3.UnitY, Grey(.30f));
        shapes.Quad(rim - side, back - side, back - side + Vector3.UnitY * 2.4f, rim - side + Vector3.UnitY, Grey(.30f));
    }
}
