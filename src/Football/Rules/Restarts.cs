using System.Numerics;

namespace Football;

/// <summary>Brings a dead ball back into play: whistle, places, taker, kick.</summary>
internal sealed class Restarts
{
    /// <summary>How long a scene, the men of a wall and a taker on his way may hold a restart up, and how long a change does.</summary>
    private const int LongestHold = 3500, LongestWall = 400, LongestWalk = 400, SceneSteps = 120;

    /// <summary>How long a corner waits for its taker, who may come from the other half.</summary>
    private const int LongestRun = 900;

    /// <summary>Until a user's kick may leave once the ball lies ready.</summary>
    private const int UserDelay = 50;

    /// <summary>The standing foot comes down this far from the ball.</summary>
    private const float PlantedAt = 0.55f;

    private const float LongestThrow = 26;

    private const int LongAgo = -1000;

    private readonly Match match;
    private readonly SetPieces places;
    private readonly SetPieceKicks kicks;

    private int stoppedAt = LongAgo, placeAt, heldUntil, readyAt, goAt, runUpAt;
    private bool covered;

    /// <summary>The computer has had its changes at this dead ball, or lets the user aim.</summary>
    private bool changed;

    private Man? leaving, booked, hurt;
    private Card card = Card.None;

    public Restarts(Match match)
    {
        this.match = match;
        places = new(match, this);
        kicks = new(match, this, places.FreeKick);
    }

    public Stage Stage { get; private set; } = Stage.Break;
    public GameMode Kind { get; private set; }
    public Side Side { get; private set; } = null!;
    public Vector2 Spot { get; private set; }
    public Man Taker { get; private set; } = null!;
    public bool Indirect { get; private set; }

    /// <summary>A card or an injury has still to be dealt with.</summary>
    public bool HasNews => card != Card.None || leaving is not null || hurt is not null;

    /// <summary>He has been shown the red card and is about to leave.</summary>
    public bool Dismisses(Man man) => man == leaving;

    /// <summary>What the computer would do with the present restart.</summary>
    public KickOrder UsualKick => kicks.Choose();

    /// <summary>The clock stops a second after the ball is dead.</summary>
    public bool ClockRuns => Stage == Stage.Live || (Stage == Stage.Stopped && match.Now - stoppedAt < 100 && Kind != GameMode.KickOff);

    public void Stop(GameMode kind, Side side, Vector2 spot, bool indirect = false)
    {
        var shot = match.Flight.Kind == KickKind.Shot && match.Now - match.Flight.Since < 800;
        Kind = kind;
        Side = side;
        Spot = kind == GameMode.FreeKick ? ClearOfOwnGoal(side, spot) : spot;
        Indirect = indirect;
        Stage = Stage.Stopped;
        stoppedAt = match.Now;
        heldUntil = 0;
        covered = changed = false;
        placeAt = match.Now + Wait(kind, isReplayed: shot || indirect);
        match.Owner = match.Holder = null;
        match.Saves.Reset();
        match.Referee.Forget();
        foreach (var man in match.Men)
        {
            man.Order = default;
            man.Job = Job.Hold;
        }
        Taker = places.ChooseTaker();
        match.Tell(OpCode.SNotifyOverSideEvent, (int)kind, side.Index, point: new(spot, 0));
        match.User.OnStop();
    }

    /// <summary>A free kick in the goal area may be taken from anywhere in it; where goal kicks lie there is room to run up, and no net in the view.</summary>
    private static Vector2 ClearOfOwnGoal(Side side, Vector2 spot)
    {
        const float edge = Pitch.GoalAreaDepth - Pitch.HalfLength;
        return spot.X * side.Direction < edge && MathF.Abs(spot.Y) < 9 ? new(edge * side.Direction, spot.Y > 0 ? 5 : -5) : spot;
    }

    /// <summary>Replays start two seconds after shots and offsides and want live pictures until then.</summary>
    private static int Wait(GameMode kind, bool isReplayed) => kind switch
    {
        GameMode.KickOff => 400,
        GameMode.FreeKick or GameMode.Penalty => 250,
        _ => isReplayed ? 250 : 120,
    };

    /// <summary>A kick-off at the start of a period: everybody stands on his place at once.</summary>
    public void KickOff(Side side)
    {
        Kind = GameMode.KickOff;
        Side = side;
        Spot = default;
        Indirect = false;
        covered = true;
        match.Owner = match.Holder = null;
        match.Saves.Reset();
        match.Referee.Forget();
        Taker = places.ChooseTaker();
        Prepare();
    }

    public void ShootoutKick(Side side, Man taker)
    {
        Kind = GameMode.Penalty;
        Side = side;
        Spot = new(Pitch.SpotDistance - Pitch.HalfLength, 0);
        Taker = taker;
        Indirect = false;
        covered = true;
        match.Owner = match.Holder = null;
        match.Saves.Reset();
        Prepare();
    }

    /// <summary>Repeats a stored restart, or gives the ball back to the side that had it.</summary>
    public void GoOn(GameMode kind, Side side, Vector2 spot)
    {
        Kind = kind;
        Side = side;
        Spot = spot;
        Indirect = false;
        covered = true;
        Taker = places.ChooseTaker();
        if (kind != GameMode.Normal)
        {
            Prepare();
            return;
        }
        places.Put();
        Taker.Put(spot - new Vector2(side.Direction * 0.5f, 0), side.Direction > 0 ? 0 : Maths.Pi);
        match.Ball.Place(spot);
        side.Mood = 1;
        Stage = Stage.Live;
        match.NewPath();
        match.Touches.Take(Taker);
    }

    /// <summary>Play is under way: the ball and all men are in their places already.</summary>
    public void PlayOn(Man last, Vector2 spot)
    {
        Kind = GameMode.Normal;
        Side = last.Side;
        Spot = spot;
        Indirect = false;
        Taker = last;
        Side.Mood = 1;
        Stage = Stage.Live;
    }

    public void Break() => Stage = Stage.Break;

    /// <summary>The game shows a scene: either hold everything, or go on at once with all men in place.</summary>
    public void Skip(bool hold)
    {
        if (Stage != Stage.Stopped) return;
        if (hold)
        {
            heldUntil = match.Now + LongestHold;
            match.Feelings.FollowScene();
            return;
        }
        heldUntil = 0;
        covered = true;
        placeAt = Math.Min(placeAt, match.Now + 1);
    }

    public void OnFoul(Man man, Man victim, Card shown)
    {
        card = shown;
        booked = man;
        if (match.Periods.Injuries.Hits(victim)) OnInjury(victim);
        if (card == Card.None) return;
        if (card == Card.Red || man.Booked) leaving = man;
        man.Booked = true;
        match.Periods.AddStoppage(0.5f);
        placeAt = match.Now + 350;
    }

    /// <summary>The game shows who is hurt before play goes on, or the period ends.</summary>
    public void OnInjury(Man man)
    {
        hurt = man;
        match.Tell(OpCode.ScPlayerInjured, man.EngineId);
    }

    public void Step()
    {
        switch (Stage)
        {
            case Stage.Stopped: StepStopped(); break;
            case Stage.Ready: StepReady(); break;
            case Stage.Taking: StepTaking(); break;
        }
    }

    private void StepStopped()
    {
        if (card != Card.None && match.Now == stoppedAt + 120)
        {
            if (hurt is null) match.Tell(OpCode.ScCelebration, booked!.EngineId, 0, (int)card);
            card = Card.None;
        }
        if ((match.Now - stoppedAt) % 20 == 10) places.Walk(ready: false);
        if (match.Now < placeAt || match.Now < heldUntil) return;
        if (Change()) return;
        var comes = Calc.Distance(Taker.Position, places.TakerSpot()) >= 1.5f && match.Now <= placeAt + LongestWalk;
        if (covered || Cuts || AwaitsTaker || !comes) Prepare();
    }

    /// <summary>
    /// The game shows the change before play goes on. The user's men come on until somebody runs up; the computer has one such break at a dead ball.
    /// </summary>
    private bool Change()
    {
        var changes = match.Periods.Substitutions;
        if (changed && !changes.AreAskedBy(match.Setup.GameTeam) || !changes.Apply()) return false;
        changed = true;
        covered = false;
        placeAt = match.Now + SceneSteps;
        Stage = Stage.Stopped;
        Taker = places.ChooseTaker();
        return true;
    }

    /// <summary>The picture jumps to another place when the ball is put there, so nobody is seen to arrive.</summary>
    private bool Cuts => Kind is GameMode.KickOff or GameMode.Penalty || Kind != GameMode.ThrowIn && match.User.Owns(Side);

    /// <summary>It is far to the flag: the ball lies there already, and the picture glides to it while all men run to their places.</summary>
    private bool AwaitsTaker => Kind == GameMode.Corner && !covered && !Cuts;

    private void Prepare()
    {
        if (leaving is { } man)
        {
            leaving = null;
            match.Periods.TakeOff(man);
        }
        hurt = null;
        // after a scene that was cut short the card has not been shown, and its moment is gone
        card = Card.None;
        if (Taker.Off) Taker = places.ChooseTaker();
        match.Ball.Place(Spot);
        match.Feelings.Forget();
        match.Flight = default;
        match.Provider = null;
        if (covered || Cuts) places.Put();
        else if (!AwaitsTaker) places.PutTaker();
        // A keeper still has the ball if his catch ended an advantage.
        match.Holder = Kind == GameMode.ThrowIn ? Taker : null;
        Stage = Stage.Ready;
        readyAt = match.Now;
        goAt = match.Now + Delay();
        match.NewPath();
        match.Tell(OpCode.SNotifyPrepareSetPieceEvent, (int)Kind, Side.Index, Taker.EngineId, Side.Direction < 0 ? 1 : 0, new(Spot, 0));
        match.User.OnSetPiece(Taker);
        changed |= match.User.Owns(Side);
    }

    private int Delay() => Kind switch
    {
        GameMode.KickOff => 210,
        GameMode.Penalty => 180,
        GameMode.Corner => 170,
        GameMode.FreeKick => 140,
        GameMode.GoalKick => 110,
        _ => 100,
    };

    /// <summary>After so many steps a user who does nothing has it done for him; aiming from behind the ball takes longer.</summary>
    private int UserTime => Kind is GameMode.KickOff or GameMode.ThrowIn ? 1000 : 1500;

    /// <summary>A kick for which he still holds the key is his, or his release would play the ball on.</summary>
    private bool LetsUserAim => match.Now < readyAt + UserTime || (match.User.IsAboutToKick(Taker) && match.Now < readyAt + 2 * UserTime);

    private bool AwaitsMen => match.Now < readyAt + (AwaitsTaker ? LongestRun : LongestWall) && !places.AreTaken();

    private void StepReady()
    {
        if (!Taker.Order.Waiting && !match.Periods.InShootout && Change())
        {
            // who leaves doesn't take the ball of a throw-in along
            match.Holder = null;
            match.Ball.Place(Spot);
            return;
        }
        if ((match.Now - readyAt) % 10 == 0) places.Walk(ready: true);
        // Who has made up his mind need not wait for the others.
        var quick = Taker.Order.ByUser && Kind != GameMode.Penalty && match.Now >= readyAt + UserDelay;
        if (match.Now < goAt && !quick) return;
        if (!Taker.Order.Waiting && (match.User.Steers(Taker) ? LetsUserAim : AwaitsMen)) return;
        if (AwaitsTaker) places.PutTaker();
        Go();
    }

    private void Go()
    {
        if (!Taker.Order.Waiting) Taker.Order = kicks.Choose();
        Taker.Order = kicks.Dipping(Taker.Order);
        Stage = Stage.Taking;
        runUpAt = match.Now;
        match.Tell(OpCode.SNotifyStartSetPieceEvent, (int)Kind, Side.Index);
        if (Kind == GameMode.KickOff) match.Tell(OpCode.ScSfxKickOff);
        if (Kind == GameMode.ThrowIn) match.Swings.Start(Taker, 25);
    }

    private void StepTaking()
    {
        var waited = match.Now - runUpAt;
        if (Kind == GameMode.ThrowIn)
        {
            if (waited >= 25) Take();
            return;
        }
        // He runs through the ball, not up to it.
        Taker.Cross(Spot, Kind is GameMode.Penalty or GameMode.FreeKick ? 5 : 4);
        var left = Calc.Distance(Taker.Position, Spot) - PlantedAt;
        match.Swings.Expect(Taker, (int)(left / MathF.Max(Calc.Length(Taker.Velocity), 1.5f) * 100));
        if ((left < 0 && waited >= Kicks.Windup) || waited > 200) Take();
    }

    private void Take()
    {
        Stage = Stage.Live;
        places.Leave();
        foreach (var side in match.Sides) side.Mood = side == Side ? 1 : 0;
        // A throw is short: it goes to the man, not to where he was running when it was decided.
        if (Kind == GameMode.ThrowIn && Taker.Order.Receiver is { } mate && Calc.Distance(mate.Position, Spot) < LongestThrow)
            Taker.Order.Target = mate.Position + mate.Velocity * 0.4f;
        match.Kicks.Strike(Taker, Kind);
        match.Flight.Indirect = Indirect;
        if (Kind == GameMode.Penalty) match.Saves.FacePenalty(Side.Other.Keeper);
        if (match.Holder == Taker) match.Holder = null;
    }
}
