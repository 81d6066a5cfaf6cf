namespace MatchBatch;

/// <summary>Times for how long a side has the ball without bringing it into the last third.</summary>
internal sealed class StallObserver(Match match, MatchRecord record)
{
    /// <summary>Seconds of play after which anybody who watches is bored.</summary>
    private const float Long = 25;

    private const float LastThird = Pitch.HalfLength / 3;

    private Side? holding;
    private int steps;

    public void Step()
    {
        if (!match.Live) return;
        var side = (match.Owner ?? match.Holder)?.Side;
        if (side is not null && side != holding) End(side);
        if (holding is null) return;
        if (match.Ball.Position.X * holding.Direction > LastThird) End(holding);
        else steps++;
    }

    public void End(Side? next)
    {
        var seconds = steps * Ball.Step;
        steps = 0;
        if (holding is { } side)
        {
            ref var longest = ref record.LongestStall[side.Index];
            longest = MathF.Max(longest, seconds);
            if (seconds > Long) record.LongStalls[side.Index]++;
        }
        holding = next;
    }
}
