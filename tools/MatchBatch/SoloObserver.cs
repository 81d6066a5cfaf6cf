namespace MatchBatch;

/// <summary>Counts runs on which one man carries the ball a long way to the goal through most of the other side.</summary>
internal sealed class SoloObserver(Match match, MatchRecord record)
{
    /// <summary>Metres nearer to the goal that make a run long, and the men he has to pass for it to be strange.</summary>
    private const float Long = 30;
    private const int Many = 5;

    /// <summary>Who is so near to him, or nearer to the goal, could have stopped him.</summary>
    private const float Near = 4;

    private Man? runner;
    private float start;

    public void Step()
    {
        if (match.Owner != runner) (runner, start) = (match.Owner, 0);
        if (runner is not { IsKeeper: false } man || !match.Live) return;
        var goal = man.Side.Goal;
        var distance = Calc.Distance(man.Position, goal);
        if (distance > start && man.Side.Other.Men.Count(CouldStop) >= Many) start = distance;
        if (start - distance < Long) return;
        record.Solos[man.Side.Index]++;
        start = 0;

        bool CouldStop(Man other) =>
            other is { Off: false, IsKeeper: false } && (Calc.Distance(other.Position, goal) < distance || Calc.Distance(other.Position, man.Position) < Near);
    }
}
