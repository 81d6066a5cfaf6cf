namespace Football;

/// <summary>The clock, the halves and what follows them.</summary>
internal sealed class Periods
{
    private const int LongestBreak = 300, LongestFlight = 300;
    private const float AttackFrom = 18;

    /// <summary>
    /// An attack is played out for so many steps, and so many milliseconds of
    /// the clock, which runs faster in a short match.
    /// </summary>
    private const int LongestOvertime = 800, LatestClock = 150_000;

    private static readonly int[] StartMinute = [0, 0, 45, 90, 105, 120], Length = [0, 45, 45, 15, 15, 0];

    private readonly Match match;
    private readonly Shootout shootout;
    private int steps, breakUntil, overtime, celebrateAt;
    private float stoppage;
    private bool announced, whistled = true;
    private ResumePoint? resume;
    private Man? scorer;

    public readonly Injuries Injuries;
    public readonly Substitutions Substitutions;
    public readonly List<GoalRecord> Goals = [];

    public Periods(Match match)
    {
        this.match = match;
        shootout = new(match, this);
        Injuries = new(match);
        Substitutions = new(match, this);
        SetDirections();
    }

    public MatchPhase Phase { get; private set; } = MatchPhase.PreMatch;
    public bool Over { get; private set; }
    public int StoppageMinutes { get; private set; }

    /// <summary>The game shows its break when the teams already stand ready for the next period.</summary>
    public bool InBreak => match.Restarts.Stage == Stage.Break || match.Restarts.Stage == Stage.Ready && steps == 0;

    /// <summary>The match clock in milliseconds.</summary>
    public int Time => StartOf(Phase) + (int)(steps * match.Tuning.ClockPerStep);

    /// <summary>Kicks and goals of the shoot-out so far, home then away.</summary>
    public int[] ShootoutScore => shootout.Score;

    /// <summary>The side whose kick is next, or under way.</summary>
    public Side ShootoutSide => match.Sides[shootout.Turn];

    /// <summary>Goes on where an interrupted match was stored.</summary>
    public void Resume(ResumePoint point, MatchProgress progress)
    {
        Phase = point.Phase is >= MatchPhase._1StHalf and <= MatchPhase.Penalties ? point.Phase : MatchPhase._1StHalf;
        steps = Math.Max(0, (int)MathF.Round((progress.MatchTime - StartOf(Phase)) / match.Tuning.ClockPerStep));
        StoppageMinutes = Math.Clamp(progress.StoppageTime, 0, 6);
        announced = StoppageMinutes > 0;
        resume = point;
        SetDirections();
        if (InShootout) shootout.Restore(progress.Penalties, progress.TeamId);
    }

    /// <summary>The first step of a resumed match repeats the restart that was stored.</summary>
    private void GoOn(ResumePoint point)
    {
        resume = null;
        whistled = false;
        if (InShootout)
        {
            shootout.GoOn(point.Progress);
            return;
        }
        if (point.State == MatchState.Playing && OpenPlay.TryRestore(match, point.Progress)) return;
        var side = match.Sides[point.Progress.TeamId == 1 ? 1 : 0];
        var spot = point.Ball.Length >= 2 && float.IsFinite(point.Ball[0] + point.Ball[1])
            ? Pitch.Inside(new(point.Ball[0], point.Ball[1]), 0) : default;
        match.Restarts.GoOn(Progress.Kind(point.State), side, spot);
    }

    public void Step()
    {
        if (Over) return;
        if (celebrateAt == match.Now && scorer is not null) match.Tell(OpCode.ScCelebration, scorer.EngineId, 1);
        if (match.Restarts.Stage == Stage.Break)
        {
            if (resume is { } point) GoOn(point);
            else if (whistled && match.Now >= breakUntil) Next();
            if (!InShootout) return;
        }
        if (InShootout)
        {
            shootout.Step();
            return;
        }
        if (match.Restarts.ClockRuns) RunClock();
    }

    /// <summary>The game has shown its scene for the break: go on.</summary>
    public void Skip()
    {
        breakUntil = match.Now;
    }

    private void RunClock()
    {
        steps++;
        Injuries.Step();
        var minutes = steps * match.Tuning.ClockPerStep / 60000;
        var length = Length[(int)Phase];
        if (minutes < length) return;
        if (!announced)
        {
            announced = true;
            StoppageMinutes = (int)Calc.Clamp(1 + stoppage, 1, 6);
            match.Tell(OpCode.ScStoppageTime, StoppageMinutes);
        }
        if (minutes >= length + StoppageMinutes && !PlaysOn()) End();
    }

    /// <summary>
    /// With time up an attack near the goal is still played out, also from a dead
    /// ball; a penalty always, and a goal is celebrated.
    /// </summary>
    private bool PlaysOn()
    {
        var restart = match.Restarts;
        var longest = MathF.Min(LongestOvertime, LatestClock / match.Tuning.ClockPerStep);
        var attacks = overtime < longest && restart.Spot.X * restart.Side.Direction > AttackFrom;
        if (!match.Live) return restart.Kind is GameMode.Penalty or GameMode.KickOff || restart.HasNews || attacks;
        var flying = match.Flight.Open && match.Owner is null;
        var dangerous = match.Flight.Kind is KickKind.Shot or KickKind.Cross || match.Flight.Restart != GameMode.Normal;
        if (flying && dangerous && match.Now - match.Flight.Since < LongestFlight) return true;
        if (match.InPossession is not { } side) return false;
        var aimedAt = flying && match.Flight.Kind != KickKind.Clear ? match.Flight.Target.X * side.Direction : 0;
        var ahead = MathF.Max(match.Ball.Position.X * side.Direction, aimedAt);
        return ahead > AttackFrom && overtime++ < longest;
    }

    /// <summary>Goals, cards and changes lengthen the period.</summary>
    public void AddStoppage(float minutes) => stoppage += minutes;

    private void End()
    {
        var isLast = Following() is null;
        // first the result, so that the game can store it before it shows the end
        if (isLast) Finish();
        match.Tell(Phase == MatchPhase._1StHalf ? OpCode.ScSfxHalfTime : OpCode.ScSfxFullTime);
        match.Restarts.Break();
        match.Owner = null;
        breakUntil = match.Now + LongestBreak;
        whistled = true;
        match.Feelings.WalkOff(isLast);
    }

    private void Next()
    {
        whistled = false;
        if (Following() is not { } next) return;
        Substitutions.Apply();
        Phase = next;
        steps = overtime = StoppageMinutes = 0;
        stoppage = 0;
        announced = false;
        match.Tell(OpCode.MatchPhaseChanged, (int)next);
        if (next == MatchPhase.Penalties)
        {
            shootout.Begin();
            return;
        }
        SetDirections();
        match.Restarts.KickOff(Opener(next));
    }

    /// <summary>Who kicks off, or shoots first when the game goes on in a shoot-out that had not begun.</summary>
    public Side Opener(MatchPhase phase)
    {
        if (phase == MatchPhase.Penalties) return match.Sides[match.Now % 2];
        var first = match.Sides[match.Setup.FirstKickOff];
        return Flips(phase) ? first.Other : first;
    }

    public static int StartOf(MatchPhase phase) => StartMinute[(int)phase] * 60000;

    private static bool Flips(MatchPhase phase) => phase is MatchPhase._2NdHalf or MatchPhase._2NdExtraTime;

    private void SetDirections()
    {
        match.Sides[0].Direction = Flips(Phase) ? -1 : 1;
        match.Sides[1].Direction = -match.Sides[0].Direction;
    }

    /// <summary>Null when the match is over with this period.</summary>
    public MatchPhase? Following() => Phase switch
    {
        MatchPhase.PreMatch => MatchPhase._1StHalf,
        MatchPhase._1StHalf => MatchPhase._2NdHalf,
        MatchPhase._2NdHalf when IsLevel && match.Setup.ExtraTime => MatchPhase._1StExtraTime,
        MatchPhase._1StExtraTime => MatchPhase._2NdExtraTime,
        MatchPhase._2NdHalf or MatchPhase._2NdExtraTime when IsLevel && match.Setup.Penalties => MatchPhase.Penalties,
        _ => null,
    };

    private bool IsLevel => Lead(match.Sides[0]) == 0;

    /// <summary>
    /// By how many goals a side is ahead, over both legs if there are two; below zero when it is behind.
    /// </summary>
    public int Lead(Side side)
    {
        var firstLeg = match.Setup.FirstLeg;
        return side.Score + firstLeg[side.Index] - side.Other.Score - firstLeg[side.Other.Index];
    }

    public void Finish()
    {
        Over = true;
        match.Restarts.Break();
        match.Tell(OpCode.GameOver);
    }

    public bool InShootout => Phase == MatchPhase.Penalties;

    /// <summary>The ball of a shoot-out kick went out.</summary>
    public void MissPenalty() => shootout.Missed();

    public void Score(Side side, Man man, Man? assist, bool own)
    {
        side.Score++;
        var goal = new GoalRecord(man.Profile.Id, assist?.Profile.Id ?? -1, side.Index, own, Time);
        Goals.Add(goal);
        match.Tell(OpCode.MatchScoreChanged, goal.Scorer, goal.Assist, goal.Team, own ? 1 : 0);
        if (InShootout)
        {
            shootout.Scored();
            return;
        }
        AddStoppage(0.5f);
        scorer = own ? null : man;
        celebrateAt = match.Now + 70;
        match.Restarts.Stop(GameMode.KickOff, side.Other, default);
        if (!own) match.Feelings.Score(man);
    }

    /// <summary>Sent off, or carried off injured.</summary>
    public void TakeOff(Man man)
    {
        if (!man.Off)
        {
            man.Off = true;
            // His task is free for somebody else.
            man.Job = Job.Hold;
            man.Marks = null;
            man.Side.ChooseKeeper();
            match.Compare();
        }
        match.Tell(OpCode.ScSendOff, man.EngineId);
    }
}
