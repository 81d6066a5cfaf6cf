using System.Numerics;

namespace MatchBatch;

/// <summary>Watches a match step by step and fills its record.</summary>
internal sealed class Observer
{
    private const float WantsToGoOff = 0.7f;

    /// <summary>In match milliseconds: the last substitutions are due.</summary>
    private const int LateOn = 85 * 60000;

    private readonly Match match;
    private readonly TeamObserver teams;
    private readonly WingObserver wings;
    private readonly StallObserver stalls;
    private readonly SoloObserver solos;
    private readonly SupportObserver support;
    private readonly AheadObserver ahead;
    private readonly MarkingObserver marking;
    private readonly BackObserver backs;
    private readonly bool[] sprinting = new bool[22];
    private int steps, live, manSteps, fast, sprints, sprintSteps;
    private int carried, goals;
    private double run, carrierRun;
    private Flight pass;
    private bool open, pressed;
    private GameMode lastRestart;
    private int restartAt, heldSince;
    private Man? holder;

    public Observer(Match match)
    {
        this.match = match;
        teams = new(match, Record);
        wings = new(match, Record);
        stalls = new(match, Record);
        solos = new(match, Record);
        support = new(match, Record);
        ahead = new(match, Record);
        marking = new(match, Record);
        backs = new(match, Record);
    }

    public MatchRecord Record { get; } = new();

    public void Step()
    {
        teams.Step();
        wings.Step();
        stalls.Step();
        solos.Step();
        support.Step();
        ahead.Step();
        marking.Step();
        backs.Step();
        if (match.Restarts.Stage != Stage.Break) steps++;
        if (match.Periods.Time < LateOn) Record.Tired = match.Men.Count(m => m is { IsKeeper: false, Off: false, Fatigue: > WantsToGoOff }) / 2f;
        foreach (var happened in match.Events) Note(happened);
        FollowPass();
        NoteGoal();
        if (match.Restarts.Stage == Stage.Taking) (lastRestart, restartAt) = (match.Restarts.Kind, match.Now);
        if (!match.Live) return;
        live++;
        if (match.Owner != null && match.Owner != holder) (holder, heldSince) = (match.Owner, live);
        if (match.Owner != null) Record.LongestHold = MathF.Max(Record.LongestHold, (live - heldSince) * Ball.Step);
        if (match.Owner is { } owner)
        {
            carried++;
            carrierRun += owner.Velocity.Length();
        }
        if (match.InPossession is { } side)
            Record.Strips[Math.Clamp((int)((match.Ball.Position.X * side.Direction + 55) / 110 * 6), 0, 5)]++;
        Record.Wings[Math.Clamp((int)(Math.Abs(match.Ball.Position.Y) / 6), 0, 5)]++;
        foreach (var man in match.Men)
        {
            if (man.Off || man.IsKeeper) continue;
            var speed = man.Velocity.Length();
            Record.Jobs[(int)man.Job, 0] += speed * 0.01;
            Record.Jobs[(int)man.Job, 1]++;
            manSteps++;
            run += speed * 0.01;
            if (speed > 5.5f) fast++;
            if (speed > 7) sprintSteps++;
            if (speed > 7 && !sprinting[man.Index]) sprints++;
            sprinting[man.Index] = speed > (sprinting[man.Index] ? 5.5f : 7);
        }
    }

    private void Note(MatchEvent happened)
    {
        switch (happened.Code)
        {
            case OpCode.ScSfxShoot:
                Record.ShotDistance += Vector2.Distance(match.Flight.From, match.Flight.Kicker!.Side.Goal);
                break;
            case OpCode.SNotifyOverSideEvent when happened.A is 2 or 4 or 5:
                var touch = match.LastToucher?.IsKeeper == true ? " saved" : match.Flight.Deflected ? " blocked" : "";
                var cause = $"{(GameMode)happened.A} {(match.Flight.Over ? "from the foot" : match.Flight.Kind)}{touch}";
                Record.Outs[cause] = Record.Outs.GetValueOrDefault(cause) + 1;
                break;
            case OpCode.ScSfxFoul or OpCode.ScSfxFoulCard
                when match.User.Selected is { Action: not BodyAction.Slide } man && man.EngineId == happened.A:
                Record.PressingFouls++;
                if (happened.Code == OpCode.ScSfxFoulCard) Record.PressingCards++;
                break;
            case OpCode.ScSfxHeader: Record.Headers++; break;
            case OpCode.ScCommInterfere: Record.BallsWon++; break;
            case OpCode.ScPlayerSlided: Record.Slided++; break;
            case OpCode.ScSfxSliding: Record.Slides++; break;
        }
    }

    /// <summary>Books each pass when it ends.</summary>
    private void FollowPass()
    {
        if (open && (match.Flight.Since != pass.Since || match.Flight.Over || !match.Live))
        {
            open = false;
            var taker = match.Flight.Since != pass.Since ? match.Flight.Kicker : match.Owner ?? match.Holder;
            Record.ByKind[(int)pass.Kind, 0]++;
            Record.ByKind[(int)pass.Kind, 2] += pass.Chance;
            if (pressed) Record.PressedPasses++;
            if (pressed && !(match.Live && taker?.Side == pass.Kicker!.Side)) Record.PressedLosses++;
            if (!match.Live) Record.ByKind[(int)pass.Kind, 4]++;
            else if (taker?.Side == pass.Kicker!.Side) Record.ByKind[(int)pass.Kind, 1]++;
            else if (taker?.IsKeeper == true) Record.ByKind[(int)pass.Kind, 3]++;
            if (pass.Kind == KickKind.Cross) NoteCross(taker);
        }
        if (open || !match.Flight.Open || match.Flight.Since == pass.Since) return;
        pass = match.Flight;
        open = true;
        pressed = pass.Kind != KickKind.Shot && pass.From.X * pass.Kicker!.Side.Direction < 0
            && match.User.Selected is { } man && man.Side != pass.Kicker.Side && Vector2.Distance(man.Position, pass.Kicker.Position) < 2;
    }

    private void NoteCross(Man? taker)
    {
        var next = match.Flight.Since != pass.Since ? match.Flight : default;
        var end = !match.Live ? "out"
            : taker?.IsKeeper == true ? "keeper"
            : taker?.Side != pass.Kicker!.Side ? "defended"
            : next.Kind != KickKind.Shot ? "kept"
            : next.Headed ? "headed at goal" : "volleyed at goal";
        var fate = $"{(pass.Restart == GameMode.Normal ? "cross" : "set piece")} {end}";
        Record.Crosses[fate] = Record.Crosses.GetValueOrDefault(fate) + 1;
    }

    private void NoteGoal()
    {
        if (match.Periods.Goals.Count == goals) return;
        var kind = Kind(match.Periods.Goals[goals++]);
        Record.Kinds[kind] = Record.Kinds.GetValueOrDefault(kind) + 1;
    }

    private string Kind(GoalRecord goal)
    {
        if (goal.Own) return "own goal";
        var soon = match.Now - restartAt < 800;
        if (match.Flight.Restart == GameMode.Penalty) return "penalty";
        if (match.Flight.Restart == GameMode.FreeKick) return "free kick";
        if (soon && lastRestart == GameMode.Corner) return "after corner";
        if (match.Flight.Headed) return "header";
        var distance = Vector2.Distance(match.Flight.From, match.Flight.Kicker!.Side.Goal);
        return distance > 18 ? "from afar" : distance > 9 ? "in the box" : "close";
    }

    public MatchRecord Finish()
    {
        stalls.End(null);
        var (a, b) = (match.Sides[0], match.Sides[1]);
        Record.ScoreA = a.Score;
        Record.ScoreB = b.Score;
        foreach (var counts in new[] { a.Counts, b.Counts })
        {
            Record.Shots += counts.Shots;
            Record.OnTarget += counts.OnTarget;
            Record.Passes += counts.Passes;
            Record.Completed += counts.PassesCompleted;
            Record.Corners += counts.Corners;
            Record.ThrowIns += counts.ThrowIns;
            Record.Fouls += counts.Fouls;
            Record.Yellow += counts.Yellows;
            Record.Red += counts.Reds;
            Record.Offsides += counts.Offsides;
            Record.Penalties += counts.Penalties;
        }
        Record.FoulsA = a.Counts.Fouls;
        Record.PossessionA = a.Counts.Possession / MathF.Max(1, a.Counts.Possession + b.Counts.Possession);
        Record.RunPerMinute = (float)(run / manSteps * 6000);
        Record.FastShare = fast / (float)manSteps;
        Record.SprintShare = sprintSteps / (float)manSteps;
        Record.Sprints = sprints / 20f;
        Record.CarrierSpeed = (float)(carrierRun / carried);
        Record.CarriedShare = carried / (float)live;
        Record.BallInPlay = live / (float)steps;
        Record.Fatigue = match.Men.Where(m => !m.IsKeeper && !m.Off).Average(m => m.Fatigue);
        Record.KeeperFatigue = a.Keeper.Fatigue;
        return Record;
    }
}
