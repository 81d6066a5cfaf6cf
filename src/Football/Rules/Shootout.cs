namespace Football;

/// <summary>Kicks from the spot, five each and then on until one side leads.</summary>
internal sealed class Shootout(Match match, Periods periods)
{
    private const int LongestKick = 350, Between = 220;

    /// <summary>
    /// After so many steps a ball that comes back from the keeper or the woodwork won't go in any more.
    /// </summary>
    private const int Rebound = 40;

    /// <summary>Metres a second towards the goal: a slower ball rolls past it along the line.</summary>
    private const float Threatening = 1;

    private readonly int[] kicks = new int[2], goals = new int[2];
    private int turn, kickedAt, towardsGoalAt, nextAt;
    private bool decided;

    public int Turn => turn;

    public int[] Score => [kicks[0], goals[0], kicks[1], goals[1]];

    public void Begin()
    {
        turn = match.Luck.Chance(0.5f) ? 0 : 1;
        Prepare();
    }

    /// <summary>With the next kick, with the one that was under way, or with nothing but the result.</summary>
    public void GoOn(MatchProgress progress)
    {
        decided = IsDecided();
        if (decided)
        {
            nextAt = match.Now + 1;
            return;
        }
        Face();
        if (!OpenPlay.TryRestore(match, progress)) Prepare();
    }

    public void Restore(IList<int> score, int team)
    {
        turn = team == 1 ? 1 : 0;
        for (var i = 0; i < Math.Min(score.Count, 4); i++)
            (i % 2 == 0 ? kicks : goals)[i / 2] = Math.Clamp(score[i], 0, 100);
    }

    public void Step()
    {
        if (nextAt > 0)
        {
            if (match.Now < nextAt) return;
            nextAt = 0;
            if (decided) periods.Finish();
            else Prepare();
            return;
        }
        if (!match.Live) return;
        if (kickedAt == 0) kickedAt = towardsGoalAt = match.Now;
        if (match.Ball.Velocity.X * match.Sides[turn].Direction > Threatening) towardsGoalAt = match.Now;
        var isDead = match.Holder is not null || match.Now - towardsGoalAt > Rebound;
        if (isDead || match.Now - kickedAt > LongestKick || match.Ball.Speed < 0.5f) Result(false);
    }

    public void Scored() => Result(true);

    public void Missed() => Result(false);

    private void Prepare()
    {
        kickedAt = 0;
        Face();
        match.Restarts.ShootoutKick(match.Sides[turn], Taker(match.Sides[turn]));
    }

    private void Face()
    {
        match.Sides[turn].Direction = -1;
        match.Sides[1 - turn].Direction = 1;
    }

    /// <summary>The best shots go first, the keeper last.</summary>
    private Man Taker(Side side)
    {
        var turnOf = kicks[side.Index] % side.Present;
        foreach (var man in side.Men)
            if (!man.Off && !man.IsKeeper && Better(man) == turnOf) return man;
        return side.Keeper;
    }

    private static int Better(Man man)
    {
        var count = 0;
        foreach (var other in man.Side.Men)
        {
            if (other.Off || other.IsKeeper || other == man) continue;
            var gap = other.Profile.Shot - man.Profile.Shot;
            if (gap > 0 || (gap == 0 && other.Slot > man.Slot)) count++;
        }
        return count;
    }

    private void Result(bool scored)
    {
        kicks[turn]++;
        if (scored) goals[turn]++;
        match.Tell(OpCode.MatchPenaltiesChanged, turn, scored ? 1 : 0);
        match.Restarts.Break();
        match.Owner = match.Holder = null;
        decided = IsDecided();
        nextAt = match.Now + (decided ? 150 : Between);
        turn = 1 - turn;
    }

    private bool IsDecided()
    {
        int left0 = Math.Max(5 - kicks[0], 0), left1 = Math.Max(5 - kicks[1], 0);
        if (kicks[0] >= 5 && kicks[1] >= 5) return kicks[0] == kicks[1] && goals[0] != goals[1];
        return goals[0] > goals[1] + left1 || goals[1] > goals[0] + left0;
    }
}
