using System.Numerics;

namespace MatchBatch;

/// <summary>Looks whether a side leaves opponents free before its goal while the ball is held beside its box.</summary>
internal sealed class MarkingObserver(Match match, MatchRecord record)
{
    /// <summary>Who has no defender within so many metres is free.</summary>
    private const float Free = 3;

    /// <summary>The ball is so near to the goal line, and has been there for a while.</summary>
    private const float Last = 25;
    private const int Settled = 100;

    private int steps;

    public void Step()
    {
        steps = match.Live && IsBesideBox(match.Ball.Ground) ? steps + 1 : 0;
        // Whoever has won the ball there for a moment and lost it again has no excuse.
        if (steps < Settled || match.Owner?.Side is not { } side || match.Ball.Position.X * side.Direction < 0) return;
        var free = side.Men.Any(m => m is { Off: false, IsKeeper: false } && m != match.Owner && IsBeforeGoal(m) && IsFree(m));
        record.NoteSupport(side.Other, "marking: an opponent free at goal", free ? 1 : 0);
    }

    private static bool IsBesideBox(Vector2 ball) => MathF.Abs(ball.X) > Pitch.HalfLength - Last && MathF.Abs(ball.Y) > Pitch.BoxHalfWidth - 2;

    /// <summary>In the goal area, or about the penalty spot.</summary>
    private static bool IsBeforeGoal(Man man) =>
        man.Position.X * man.Side.Direction > Pitch.HalfLength - Pitch.SpotDistance - 2 && MathF.Abs(man.Position.Y) < 9.16f;

    private static bool IsFree(Man man) =>
        man.Side.Other.Men.All(m => m.Off || m.IsKeeper || Vector2.Distance(m.Position, man.Position) > Free);
}
