using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Stadium.Outline;

namespace ContentBuilder.Stadium;

/// <summary>Puts people into the stands: one by one where cameras come close, in strips high up.</summary>
internal static class Crowd
{
    private const float SeatWidth = .6f, InStrip = .68f, Sitting = 1.42f, Standing = 1.82f;

    /// <summary>The share of a man that the row before him hides.</summary>
    private const float Unseen = .24f;

    /// <summary>The part of a stand's mesh for those who are not guests.</summary>
    private const int Hosts = 1;

    /// <summary>The far corner of the left end; behind both goals the hosts are seen to cheer.</summary>
    public static bool IsForGuests(Piece at) => at.From.Place is { X: < -45, Z: > 16 };

    public static void Row(Shapes into, Piece at, int row, float away, float height, float light)
    {
        var (from, to) = (at.From.At(away + .45f, height), at.To.At(away + .45f, height));
        if (from.Z > to.Z) (from, to) = (to, from);
        var seats = (int)MathF.Round(Vector3.Distance(from, to) / SeatWidth);
        for (var seat = 0; seat < seats; seat++)
        {
            var key = at.Number * 64 + seat;
            var place = Vector3.Lerp(from, to, (seat + .35f + .3f * Of(1)) / seats) + at.From.Out * (.2f * Of(2) - .1f);
            var zeal = Zeal(at, place);
            if (Of(3) < .16f - .16f * zeal) continue;
            var stands = Of(4) < zeal * zeal * .5f;
            var (first, count) = stands ? (Spectator.FirstStanding, Spectator.FirstSteward - Spectator.FirstStanding) : (0, Spectator.FirstStanding);
            var who = new Spectator(first + (int)(Of(5) * (count / 2 - .01f)) * 2 + (Of(6) < .12f + .72f * zeal ? 0 : 1));
            One(into, who, place, light * (.78f + .22f * Of(7)), .02f + .96f * Of(8), PartOf(at), row == 0 ? 0 : Unseen);

            float Of(int what) => Noise.Hash(key, row * 16 + what);
        }
    }

    /// <summary>A steward, a photographer or a substitute, whom no goal moves.</summary>
    public static void Worker(Shapes into, Spectator who, Vector3 place, int part = Hosts) => One(into, who, place, 1, 0, part, 0);

    /// <summary>A row as one picture of neighbours who sit.</summary>
    public static void Strip(Shapes into, Piece at, int row, float away, float height, float light)
    {
        var (p, q) = (at.From, at.To);
        var people = MathF.Round(Vector3.Distance(p.At(away, 0), q.At(away, 0)) / InStrip) / CrowdPaint.Columns;
        var left = (int)(Noise.Hash(at.Number, row) * CrowdPaint.Columns) / (float)CrowdPaint.Columns;
        const float low = .3f, rowHeight = CrowdPaint.Height * CrowdPaint.Rows;
        light *= .88f + .12f * Noise.Hash(at.Number, row + 99);
        into.Quad(
            p.At(away + .3f, height), q.At(away + .3f, height), q.At(away + .5f, height + Sitting - low), p.At(away + .5f, height + Sitting - low),
            new(left, low / rowHeight), new(left + people, Sitting / rowHeight), new(light), new(light), PartOf(at));
    }

    private static int PartOf(Piece at) => IsForGuests(at) ? Hosts + 1 : Hosts;

    /// <summary>From 0 to 1. The keenest come in groups, most of them behind the goals; they wear the colours and many stand.</summary>
    private static float Zeal(Piece at, Vector3 place) =>
        Math.Clamp(Ramp.Step(.25f, .8f, Noise.Value(place.X * .22f + 50, place.Z * .3f + 50)) * .75f
            + (IsForGuests(at) || at.Side is Side.Left or Side.Right ? .35f : 0), 0, 1);

    /// <summary>Four corners on one point, which the shader opens towards the eye: the normal holds the corner and his height, alpha his own luck.</summary>
    private static void One(Shapes into, Spectator who, Vector3 place, float light, float luck, int part, float low)
    {
        var (cell, tall) = (CrowdPaint.Place(who), who.Sits ? Sitting : Standing);
        var first = into.Add(place, new(-1, low, tall), cell, new(light), luck);
        foreach (var (x, y) in new[] { (-1, 1), (1, 1), (1, low) }) into.Add(place, new(x, y, tall), cell, new(light), luck);
        into.Triangle(first, first + 1, first + 2, part);
        into.Triangle(first, first + 2, first + 3, part);
    }
}
