using System.Numerics;

namespace Football;

/// <summary>What men can't run through: the boards round the pitch, and posts and nets of the goals. Boards also stop a low ball.</summary>
internal static class Barriers
{
    /// <summary>Metres from the middle of a man to what he touches.</summary>
    private const float Girth = 0.35f;

    /// <summary>Where the boards stand behind the goals and beside the pitch; they cut the corners.</summary>
    private const float End = 59, Side = 39.4f, Corner = 68.17f;

    /// <summary>Of the boards; there are none before the benches, so far to either side of the halfway line.</summary>
    private const float Height = 0.95f, Opening = 21;

    /// <summary>The part of its speed at which a ball comes back from the boards.</summary>
    private const float Spring = 0.4f;

    private const float Post = Pitch.GoalHalfWidth + Pitch.PostRadius / 2;

    /// <summary>Round a net he passes its corners at this distance, and has passed one a little earlier.</summary>
    private const float Room = 0.7f, Passed = 0.3f;

    /// <summary>Who aims at a point beyond the line and this near means that very place; farther ones may only tell where he runs.</summary>
    private const float Near = 5;

    public static void Hold(Man man)
    {
        var (x, y) = (MathF.Abs(man.Position.X), MathF.Abs(man.Position.Y));
        if (x < Pitch.HalfLength - 1 && y < Pitch.HalfWidth - 0.5f) return;
        var (end, side) = (MathF.CopySign(1, man.Position.X), MathF.CopySign(1, man.Position.Y));
        Stop(man, new(end, 0), End);
        Stop(man, new(0, side), Side);
        Stop(man, new Vector2(end, side) * MathF.Sqrt(0.5f), Corner);
        if (y > Post + 1) return;
        const float depth = Pitch.HalfLength + Pitch.GoalDepth;
        if (x < depth && y < Post) Stop(man, new(end, 0), depth);
        var (line, back) = (Pitch.HalfLength * end, depth * end);
        Meet(man, new(line, Post * side), new(back, Post * side));
        Meet(man, new(back, -Post), new(back, Post));
    }

    /// <param name="before">Where the ball was a step ago: one that has flown over the boards stays beyond them.</param>
    public static void Hold(ref Ball ball, Vector3 before)
    {
        if (ball.Position.Z > Height) return;
        var (end, side) = (MathF.CopySign(1, ball.Position.X), MathF.CopySign(1, ball.Position.Y));
        Return(ref ball, before, new(end, 0), End);
        if (side > 0 || MathF.Abs(ball.Position.X) > Opening) Return(ref ball, before, new(0, side), Side);
        Return(ref ball, before, new Vector2(end, side) * MathF.Sqrt(0.5f), Corner);
    }

    private static void Return(ref Ball ball, Vector3 before, Vector2 outwards, float wall)
    {
        wall -= ball.Radius;
        var excess = Calc.Dot(ball.Ground, outwards) - wall;
        if (excess <= 0 || Calc.Dot(new(before.X, before.Y), outwards) > wall) return;
        ball.Position -= new Vector3(outwards * excess, 0);
        ball.Velocity -= new Vector3(outwards * (Calc.Dot(ball.GroundVelocity, outwards) * (1 + Spring)), 0);
    }

    /// <summary>He brakes before a wall that he sees coming.</summary>
    private static void Stop(Man man, Vector2 outwards, float wall)
    {
        var gap = wall - Girth - Calc.Dot(man.Position, outwards);
        if (gap < 0) man.Position += outwards * gap;
        var excess = Calc.Dot(man.Velocity, outwards) - MathF.Sqrt(2 * Movement.Braking * MathF.Max(gap, 0));
        if (excess > 0) man.Velocity -= outwards * excess;
    }

    /// <summary>He slides along a net and round its ends.</summary>
    private static void Meet(Man man, Vector2 from, Vector2 to)
    {
        var distance = Calc.DistanceToStretch(man.Position, from, to, out var along);
        if (distance >= Girth || distance < 1e-4f) return;
        var away = (man.Position - Calc.Mix(from, to, Calc.Clamp01(along))) * (1 / distance);
        man.Position += away * (Girth - distance);
        man.Velocity -= away * MathF.Min(Calc.Dot(man.Velocity, away), 0);
    }

    /// <summary>The way to a point, as long as the straight one; where a net is between, it leads round.</summary>
    public static Vector2 Way(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var (x, aim) = (MathF.Abs(from.X), MathF.Abs(to.X));
        if (x < Pitch.HalfLength && (aim < Pitch.HalfLength || MathF.Abs(way.X) > Near)) return way;
        var end = MathF.CopySign(1, x < Pitch.HalfLength ? to.X : from.X);
        // Seen from the middle of the goal line, x into the goal.
        Vector2 here = new(from.X * end - Pitch.HalfLength, from.Y), there = new(to.X * end - Pitch.HalfLength, to.Y);
        // Who runs on into the net means no place behind it.
        if ((IsInGoal(here) && aim > End) || !IsCut(here, there)) return way;
        var corner = Next(here, there) - here;
        return Calc.Unit(new(corner.X * end, corner.Y)) * Calc.Length(way);
    }

    private static bool IsInGoal(Vector2 point) => point.X is >= 0 and < Pitch.GoalDepth && MathF.Abs(point.Y) < Post;

    private static bool IsCut(Vector2 a, Vector2 b)
    {
        const float margin = 0.2f;
        var way = b - a;
        if ((a.X < Pitch.GoalDepth) != (b.X < Pitch.GoalDepth) && MathF.Abs(a.Y + way.Y * ((Pitch.GoalDepth - a.X) / way.X)) < Post + margin) return true;
        for (var net = -Post; net <= Post; net += 2 * Post)
            if ((a.Y < net) != (b.Y < net) && a.X + way.X * ((net - a.Y) / way.Y) is > -margin and < Pitch.GoalDepth + margin) return true;
        return false;
    }

    /// <summary>The next corner on the way round: inside or outside a post, or behind the net.</summary>
    private static Vector2 Next(Vector2 here, Vector2 there)
    {
        const float outside = Post + Room, inside = Post - Room, behind = Pitch.GoalDepth + Room;
        var (own, other) = (MathF.CopySign(1, here.Y), MathF.CopySign(1, there.Y));
        if (IsInGoal(here)) return new(-Room, inside * other);
        var isBeside = here.X is >= 0 and <= Pitch.GoalDepth;
        if (!isBeside && MathF.Abs(here.Y) < outside - Passed)
        {
            if (here.X < 0 && IsInGoal(there)) return new(-Room, inside * own);
            // the shorter way round
            return new(here.X < 0 ? -Room : behind, outside * (MathF.Abs(there.Y) > Post ? other : MathF.CopySign(1, here.Y + there.Y)));
        }
        if (there.X > Pitch.GoalDepth) return new(behind, outside * own);
        if (here.X > Passed - Room) return new(-Room, outside * own);
        return new(-Room, IsInGoal(there) ? inside * own : -outside * own);
    }
}
