using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>The rounded rectangle along which the first row of seats runs, in pieces of a few metres.</summary>
internal static class Outline
{
    public const float HalfLength = 62, HalfWidth = 43, Round = 13;

    private const int LongPieces = 20, ShortPieces = 12, CornerPieces = 10;

    /// <summary>One place on the line.</summary>
    /// <param name="Out">Away from the pitch.</param>
    /// <param name="Straight">Metres of straight line from the beginning.</param>
    /// <param name="Bent">Radians of bends from the beginning.</param>
    public readonly record struct Point(Vector3 Place, Vector3 Out, float Straight, float Bent)
    {
        public Vector3 At(float away, float height) => Place + Out * away + Vector3.UnitY * height;

        /// <summary>Metres from the beginning for somebody who walks so far outside the line.</summary>
        public float Along(float away) => Straight + Bent * (Round + away);

        public Point Back => this with { Place = Place + Out * SetBack(Out) };
    }

    /// <summary>What lies between two neighbouring places.</summary>
    public readonly record struct Piece(int Number, Point From, Point To)
    {
        public Side Side => (From.Out + To.Out) switch
        {
            var away when MathF.Abs(away.Z) > MathF.Abs(away.X) => away.Z < 0 ? Side.Near : Side.Far,
            var away => away.X < 0 ? Side.Left : Side.Right,
        };

        public bool IsTunnel => Side == Side.Near && MathF.Abs(From.Place.X + To.Place.X) < 2 * TunnelHalfWidth;

        /// <summary>The same for the upper tier and the roof.</summary>
        public Piece Back => new(Number, From.Back, To.Back);

        /// <summary>Cuts off the beginning.</summary>
        public Piece After(float share) => this with
        {
            From = new(Vector3.Lerp(From.Place, To.Place, share), Vector3.Lerp(From.Out, To.Out, share),
                Ramp.Lerp(From.Straight, To.Straight, share), Ramp.Lerp(From.Bent, To.Bent, share)),
        };
    }

    /// <summary>Half the width of the way out onto the pitch: one piece to each side of the middle.</summary>
    public const float TunnelHalfWidth = 2 * (HalfLength - Round) / LongPieces;

    public static IReadOnlyList<Piece> Pieces { get; } = [.. Walk().Zip(Walk().Skip(1)).Select(static (ends, i) => new Piece(i, ends.First, ends.Second))];

    /// <summary>On the near side the upper tier stands back, so that the cameras have room before it.</summary>
    private static float SetBack(Vector3 away) => 11 * Ramp.Step(.25f, .95f, -away.Z);

    private static IEnumerable<Point> Walk()
    {
        float straight = 0, bent = 0;
        for (var quarter = 0; quarter < 4; quarter++)
        {
            var (far, half, pieces) = quarter % 2 == 0 ? (HalfLength, HalfWidth - Round, ShortPieces) : (HalfWidth, HalfLength - Round, LongPieces);
            for (var i = 0; i < pieces; i++) yield return Turned(new(far, 0, (2f * i / pieces - 1) * half), Vector3.UnitX, straight + 2 * half * i / pieces);
            straight += 2 * half;
            for (var i = 0; i < CornerPieces; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 / CornerPieces);
                var away = new Vector3(cos, 0, sin);
                yield return Turned(new Vector3(far - Round, 0, half) + away * Round, away, straight, i * MathF.PI / 2 / CornerPieces);
            }
            bent += MathF.PI / 2;

            Point Turned(Vector3 place, Vector3 away, float metres, float more = 0) =>
                new(Quarters(place, quarter), Quarters(away, quarter), metres, bent + more);
        }
        yield return new(new(HalfLength, 0, Round - HalfWidth), Vector3.UnitX, straight, bent);
    }

    private static Vector3 Quarters(Vector3 v, int turns) => turns switch
    {
        0 => v,
        1 => new(-v.Z, 0, v.X),
        2 => new(-v.X, 0, -v.Z),
        _ => new(v.Z, 0, -v.X),
    };
}
