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

    private const float SeatWidth = .52f, Aisle = 1.3f;
    private const int PicturedRows = 8, PicturedPeople = 32, PiecesBetweenAisles = 3;

    public const float LowerDepth = Front + LowerRows * RowDepth, LowerHeight = FrontHeight + LowerRows * LowerRise;
    public const float UpperFront = LowerDepth - .6f, UpperHeight = LowerHeight + 3.1f;
    public const float UpperDepth = UpperFront + UpperRows * RowDepth, TopHeight = UpperHeight + UpperRows * UpperRise;

    private static readonly Vector3 Seat = new(.17f, .20f, .34f), Concrete = new(.36f, .37f, .39f);

    public const float TunnelHeight = FrontHeight + RowsOverTunnel * LowerRise;
    public const float TunnelDepth = Front + RowsOverTunnel * RowDepth;

    public static Shapes Lower(Side side)
    {
        var shapes = new Shapes(3);
        foreach (var piece in Pieces.Where(p => p.Side == side))
        {
            var open = piece.IsTunnel;
            if (!open)
            {
                Wall(shapes, piece, (0, 0), (0, FrontHeight + .15f), new(.10f, .12f, .20f), new(.14f, .17f, .28f));
                Wall(shapes, piece, (-.01f, FrontHeight + .08f), (-.01f, FrontHeight + .15f), new(.62f, .65f, .72f), new(.78f, .81f, .88f));
                Wall(shapes, piece, (0, FrontHeight + .15f), (Front, FrontHeight), Concrete, Concrete);
            }
            for (var row = open ? RowsOverTunnel : 0; row < LowerRows; row++)
                Row(shapes, piece, row, Front + row * RowDepth, FrontHeight + row * LowerRise, LowerRise, Ramp.Lerp(1, .82f, row / (float)LowerRows));
        }
        return shapes;
    }

    public static Shapes Upper(Side side)
    {
        var shapes = new Shapes(3);
        foreach (var piece in Pieces.Where(p => p.Side == side))
            for (var row = 0; row < UpperRows; row++)
                Row(shapes, piece.Back, row + 3, UpperFront + row * RowDepth, UpperHeight + row * UpperRise, UpperRise, Ramp.Lerp(.92f, .55f, row / (float)UpperRows));
        return shapes;
    }

    /// <summary>A strip between two lines, each given by its distance from the first row and its height.</summary>
    public static void Wall(Shapes into, Piece at, (float Away, float Height) low, (float Away, float Height) high, Vector3 lowColour, Vector3 highColour) =>
        into.Quad(
            at.From.At(low.Away, low.Height), at.To.At(low.Away, low.Height), at.To.At(high.Away, high.Height), at.From.At(high.Away, high.Height),
            Vector2.Zero, Vector2.One, lowColour, highColour);

    private static void Row(Shapes into, Piece piece, int row, float away, float height, float rise, float light)
    {
        var seats = piece;
        if (piece.Number % PiecesBetweenAisles == 0)
        {
            var aisle = Aisle / Vector3.Distance(piece.From.At(away, 0), piece.To.At(away, 0));
            seats = piece.After(aisle);
            Steps(piece with { To = seats.From }, Concrete * 1.25f);
        }
        Steps(seats, Seat);
        People(into, seats, row, away, height, light);

        void Steps(Piece at, Vector3 colour)
        {
            Wall(into, at, (away, height), (away + RowDepth, height), colour * light, colour * light * .6f);
            Wall(into, at, (away + RowDepth, height), (away + RowDepth, height + rise), colour * light * .5f, colour * light);
        }
    }

    /// <summary>One corner on the far side.</summary>
    public static bool IsForGuests(Piece at) => at.From.Place is { X: > 40, Z: > 0 };

    private static void People(Shapes into, Piece at, int row, float away, float height, float light)
    {
        var (p, q) = (at.From, at.To);
        const float whole = PicturedPeople * SeatWidth;
        var shift = Noise.Hash(row, 3) * 7;
        var (left, right) = (p.Along(away) / whole + shift, q.Along(away) / whole + shift);
        var low = row * 5 % PicturedRows / (float)PicturedRows + .002f;
        into.Quad(
            p.At(away + .3f, height - .38f), q.At(away + .3f, height - .38f), q.At(away + .5f, height + .92f), p.At(away + .5f, height + .92f),
            new(left, low), new(right, low + 1f / PicturedRows - .004f), new(light * .8f), new(light), IsForGuests(at) ? 2 : 1);
    }
}
