using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Stadium.Outline;

namespace ContentBuilder.Stadium;

/// <summary>Two tiers of seats round the pitch. Part 0 of their meshes is the building, part 1 the people, part 2 the guests.</summary>
internal static class Stands
{
    public const float RowDepth = .82f, LowerRise = .42f, UpperRise = .6f;

    public const int RowsOverTunnel = 8;

    private const int LowerRows = 20, UpperRows = 24;
    public const float Front = .4f, FrontHeight = 1;

    private const float Aisle = 1.1f, ExitWidth = 2.4f;
    private const int PiecesBetweenAisles = 3, FirstExitRow = 6, ExitRows = 4;

    public const float LowerDepth = Front + LowerRows * RowDepth, LowerHeight = FrontHeight + LowerRows * LowerRise;
    public const float UpperFront = LowerDepth - .6f, UpperHeight = LowerHeight + 3.1f;
    public const float UpperDepth = UpperFront + UpperRows * RowDepth, TopHeight = UpperHeight + UpperRows * UpperRise;

    private static readonly Vector3 Seat = new(.15f, .17f, .25f), Concrete = new(.42f, .42f, .43f);

    public const float TunnelHeight = FrontHeight + RowsOverTunnel * LowerRise;
    public const float TunnelDepth = Front + RowsOverTunnel * RowDepth;

    public static Shapes Lower(Side side)
    {
        var shapes = new Shapes(3);
        // those nearest to the match camera first: whom they hide costs nothing
        foreach (var piece in Pieces.Where(p => p.Side == side).OrderBy(static p => p.From.Place.Z))
        {
            var open = piece.IsTunnel;
            if (!open)
            {
                Wall(shapes, piece, (0, 0), (0, FrontHeight + .15f), new(.10f, .12f, .20f), new(.14f, .17f, .28f));
                Wall(shapes, piece, (-.01f, FrontHeight + .08f), (-.01f, FrontHeight + .15f), new(.62f, .65f, .72f), new(.78f, .81f, .88f));
                Wall(shapes, piece, (0, FrontHeight + .15f), (Front, FrontHeight), Concrete, Concrete);
            }
            if (HasExit(piece)) Exit(shapes, piece);
            for (var row = open ? RowsOverTunnel : 0; row < LowerRows; row++)
            {
                var (away, height, light) = (Front + row * RowDepth, FrontHeight + row * LowerRise, Ramp.Lerp(1, .72f, row / (float)LowerRows));
                var exit = HasExit(piece) && row is >= FirstExitRow and < FirstExitRow + ExitRows;
                Crowd.Row(shapes, Row(shapes, piece, away, height, LowerRise, light, exit), row, away, height, light);
            }
        }
        Apron.Build(shapes, side);
        return shapes;
    }

    public static Shapes Upper(Side side)
    {
        var shapes = new Shapes(3);
        foreach (var piece in Pieces.Where(p => p.Side == side))
        {
            for (var row = 0; row < UpperRows; row++)
            {
                var (away, height, light) = (UpperFront + row * RowDepth, UpperHeight + row * UpperRise, Ramp.Lerp(1, .75f, row / (float)UpperRows));
                Crowd.Strip(shapes, Row(shapes, piece.Back, away, height, UpperRise, light), row, away, height, light);
            }
        }
        return shapes;
    }

    /// <summary>A strip between two lines, each given by its distance from the first row and its height.</summary>
    public static void Wall(Shapes into, Piece at, (float Away, float Height) low, (float Away, float Height) high, Vector3 lowColour, Vector3 highColour) =>
        into.Quad(
            at.From.At(low.Away, low.Height), at.To.At(low.Away, low.Height), at.To.At(high.Away, high.Height), at.From.At(high.Away, high.Height),
            Vector2.Zero, Vector2.One, lowColour, highColour);

    public static bool HasAisle(Piece piece) => piece.Number % PiecesBetweenAisles == 0;

    /// <summary>Every second aisle of the lower tier widens into a way out.</summary>
    private static bool HasExit(Piece piece) => piece.Number % (2 * PiecesBetweenAisles) == 0 && !piece.IsTunnel;

    /// <returns>What is left for people.</returns>
    private static Piece Row(Shapes into, Piece piece, float away, float height, float rise, float light, bool exit = false)
    {
        var seats = HasAisle(piece) ? After(piece, exit ? ExitWidth : Aisle, away) : piece;
        if (HasAisle(piece)) Steps(piece with { To = seats.From }, exit ? Roof.Grey(.1f) : Concrete);
        Steps(seats, Seat);
        return seats;

        void Steps(Piece at, Vector3 colour)
        {
            Wall(into, at, (away, height), (away + RowDepth, height), colour * light, colour * light * .7f);
            Wall(into, at, (away + RowDepth, height), (away + RowDepth, height + rise), colour * light * .6f, colour * light);
        }
    }

    /// <summary>Walls beside a way out and over its dark mouth.</summary>
    private static void Exit(Shapes into, Piece piece)
    {
        const float near = Front + FirstExitRow * RowDepth, far = near + ExitRows * RowDepth;
        const float low = FrontHeight + FirstExitRow * LowerRise, high = low + ExitRows * LowerRise;
        var mouth = piece with { To = After(piece, ExitWidth, far).From };
        foreach (var side in new[] { mouth.From, mouth.To })
            into.Quad(side.At(near, low), side.At(far, high), side.At(far, high + .9f), side.At(near, low + .9f), Concrete * 1.2f);
        Wall(into, mouth, (far, high), (far, high + .9f), Concrete * 1.1f, Concrete * 1.3f);
    }

    private static Piece After(Piece piece, float metres, float away) => piece.After(metres / Vector3.Distance(piece.From.At(away, 0), piece.To.At(away, 0)));
}
