using System.Numerics;

namespace Football;

/// <summary>Posts, bars and nets as the ball meets them.</summary>
internal static class GoalFrame
{
    private const float Spring = 0.7f;

    /// <summary>Lets the ball bounce off posts, bar and net; says whether it struck wood.</summary>
    public static bool Meet(ref Ball ball, Vector3 before)
    {
        if (MathF.Abs(ball.Position.X) < Pitch.HalfLength - 1) return false;
        var end = ball.Position.X > 0 ? 1f : -1f;
        var line = Pitch.HalfLength * end;
        var wood = MeetPost(ref ball, new(line, Pitch.GoalHalfWidth + Pitch.PostRadius))
            | MeetPost(ref ball, new(line, -Pitch.GoalHalfWidth - Pitch.PostRadius))
            | MeetBar(ref ball, line);
        if (!wood) MeetNet(ref ball, before, end);
        return wood;
    }

    private static bool MeetPost(ref Ball ball, Vector2 post)
    {
        if (ball.Position.Z > Pitch.GoalHeight + 0.1f) return false;
        var away = ball.Ground - post;
        var distance = Calc.Length(away);
        var gap = ball.Radius + Pitch.PostRadius;
        if (distance > gap || distance < 1e-4f) return false;
        var normal = away * (1 / distance);
        return Reflect(ref ball, new(normal, 0), gap - distance);
    }

    private static bool MeetBar(ref Ball ball, float line)
    {
        if (MathF.Abs(ball.Position.Y) > Pitch.GoalHalfWidth) return false;
        var away = new Vector2(ball.Position.X - line, ball.Position.Z - Pitch.GoalHeight - Pitch.PostRadius);
        var distance = Calc.Length(away);
        var gap = ball.Radius + Pitch.PostRadius;
        if (distance > gap || distance < 1e-4f) return false;
        return Reflect(ref ball, new(away.X / distance, 0, away.Y / distance), gap - distance);
    }

    private static bool Reflect(ref Ball ball, Vector3 normal, float depth)
    {
        ball.Position += normal * depth;
        var into = ball.Velocity.X * normal.X + ball.Velocity.Y * normal.Y + ball.Velocity.Z * normal.Z;
        if (into >= 0) return false;
        ball.Velocity -= normal * ((1 + Spring) * into);
        return -into > 1;
    }

    /// <summary>The net is a soft box: a ball that meets a wall hardly comes back from it, and is slowed down along it.</summary>
    private static void MeetNet(ref Ball ball, Vector3 before, float end)
    {
        var back = (Pitch.HalfLength + Pitch.GoalDepth) * end;
        var was = Inside(before, end);
        var now = Inside(ball.Position, end);
        if (was == now || CrossedMouth(before, ball.Position, end)) return;
        var velocity = ball.Velocity * 0.6f;
        if ((before.X - back) * (ball.Position.X - back) <= 0) velocity.X = ball.Velocity.X * -0.05f;
        else if (MathF.Abs(before.Y) < Pitch.GoalHalfWidth != MathF.Abs(ball.Position.Y) < Pitch.GoalHalfWidth) velocity.Y = ball.Velocity.Y * -0.05f;
        else velocity.Z = ball.Velocity.Z * -0.05f;
        ball.Velocity = velocity;
        ball.Spin *= 0.5f;
        ball.Position = before;
    }

    private static bool Inside(Vector3 point, float end) =>
        point.X * end > Pitch.HalfLength && point.X * end < Pitch.HalfLength + Pitch.GoalDepth
        && MathF.Abs(point.Y) < Pitch.GoalHalfWidth && point.Z < Pitch.GoalHeight;

    private static bool CrossedMouth(Vector3 before, Vector3 after, float end)
    {
        var line = Pitch.HalfLength * end;
        return (before.X - line) * (after.X - line) <= 0 && MathF.Abs(after.Y) < Pitch.GoalHalfWidth && after.Z < Pitch.GoalHeight;
    }
}
