using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Stadium.Stands;

namespace ContentBuilder.Stadium;

/// <summary>What moves in the stands: flags and the flashes of cameras.</summary>
internal static class Life
{
    private const int Flashes = 900, FlagsOfHome = 34, FlagsOfGuests = 9;

    /// <summary>Flags on poles among the spectators; part 1 the poles.</summary>
    /// <param name="inMiddle">Those of the far stand's middle, where at first large flags lie on the hands, or all others.</param>
    public static Shapes Flags(bool guests, bool inMiddle = false)
    {
        var shapes = new Shapes(2);
        var pieces = Outline.Pieces.Where(p => p.Side != Side.Near && Crowd.IsForGuests(p) == guests).ToArray();
        for (var i = 0; i < (guests ? FlagsOfGuests : FlagsOfHome); i++)
        {
            var piece = pieces[(int)((i + .5f * Of(i, 1)) * pieces.Length / (guests ? FlagsOfGuests : FlagsOfHome)) % pieces.Length];
            var foot = Seat(piece, Of(i, 2), (int)(1 + Of(i, 3) * 15), false);
            if (foot is { Z: > 40, X: > -29 and < 29 } != inMiddle) continue;
            var along = Vector3.Normalize(piece.From.Place - piece.To.Place) * (Of(i, 4) < .5f ? 1 : -1);
            Flag(shapes, foot, along, 1.5f + 1.1f * Of(i, 5));
        }
        return shapes;
    }

    public static Shapes CameraFlashes()
    {
        var shapes = new Shapes();
        for (var i = 0; i < Flashes; i++)
        {
            var piece = Outline.Pieces[(int)(Of(i, 6) * (Outline.Pieces.Count - .01f))];
            shapes.Lamp(Seat(piece, Of(i, 7), (int)(Of(i, 8) * 19), Of(i, 9) < .55f) + Vector3.UnitY * .9f, .55f, Vector3.One, Of(i, 10));
        }
        return shapes;
    }

    private static void Flag(Shapes shapes, Vector3 foot, Vector3 along, float width)
    {
        const int pieces = 6;
        float height = width * .66f, top = 1.7f + height;
        shapes.Rod(foot, foot + Vector3.UnitY * top, .025f, new(.75f), 4, 1);
        for (var i = 0; i < pieces; i++)
        {
            float from = i / (float)pieces, to = (i + 1f) / pieces;
            Vector3 a = foot + along * (width * from), b = foot + along * (width * to), low = new(0, top - height, 0), high = new(0, top, 0);
            shapes.Quad(a + low, b + low, b + high, a + high, new(from, 0), new(to, 1), Vector3.One, Vector3.One);
        }
    }

    /// <summary>Where somebody in a row stands.</summary>
    private static Vector3 Seat(Outline.Piece piece, float along, int row, bool upper)
    {
        var p = (upper ? piece.Back : piece).After(along).From;
        return upper
            ? p.At(UpperFront + row * RowDepth + .4f, UpperHeight + row * UpperRise)
            : p.At(Front + row * RowDepth + .4f, FrontHeight + row * LowerRise);
    }

    private static float Of(int i, int what) => Noise.Hash(i * 17 + 5, what * 131);
}
