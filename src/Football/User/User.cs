using System.Numerics;

namespace Football;

/// <summary>
/// The human player, as the rest of the match sees him. The other classes in this folder are parts of him, each with
/// its own state, and are asked and told only through this one.
/// </summary>
internal sealed class User
{
    private readonly Match match;
    private readonly Level level;
    private readonly Pad pad;
    private readonly UserKicks kicks;
    private readonly Wishes wishes;
    private readonly Possession possession;
    private readonly KeeperCall keeperCall;
    private readonly Carrying carrying;
    private readonly Chasing chasing;
    private readonly Selection selection;
    private readonly AutoSwitch autoSwitch;
    private readonly Tackling tackling;
    private readonly Steering steering;

    public User(Match match)
    {
        this.match = match;
        level = new(match);
        pad = new(match);
        kicks = new(match);
        wishes = new(match, pad, kicks);
        possession = new(match);
        keeperCall = new(match, possession);
        carrying = new(match, pad, wishes);
        chasing = new(match, pad, wishes, possession);
        selection = new(match, pad, wishes, chasing);
        autoSwitch = new(match, selection, wishes);
        tackling = new(match, pad, selection);
        steering = new(match, pad, selection, tackling, carrying, chasing);
    }

    private Side? Side => match.Setup.UserTeam < 0 ? null : match.Sides[match.Setup.UserTeam];

    public bool Owns(Side side) => side == Side;

    public Man? Selected => selection.Man;

    /// <summary>Where his man has been with the ball in the last seconds, on average.</summary>
    public Vector2 Haunt => carrying.Haunt;

    /// <summary>Where he looks while he aims a set piece of his side.</summary>
    public Vector2? Sight => match.Restarts.Stage == Stage.Ready && Owns(match.Restarts.Side) ? pad.Sight : null;

    /// <summary>The computer does not move this man.</summary>
    public bool Steers(Man man) => steering.Steers(man);

    /// <summary>His man, if he is going for the ball with him.</summary>
    public Man? Challenger(Side side) => Owns(side) && Selected is { } man && steering.IsAfterBall(man) ? man : null;

    /// <summary>Running into an opponent is no tackle: the user asks for it.</summary>
    public bool Tackles(Man man) => man != Selected || tackling.Presses || pad.Sprint || pad.TeamPress;

    public bool PressesInPairs(Side side) => pad.TeamPress && Owns(side);

    public bool KeeperRushes(Side side) => pad.KeeperRush && Owns(side);

    public bool IsAboutToKick(Man man) => man == Selected && wishes.IsCharging;

    /// <summary>He has had the ball for a while and got nowhere with it.</summary>
    public bool Dawdles(Man man) => man == Selected && match.Owner == man && carrying.Dawdles(man);

    /// <summary>He wants a through ball in his run, and can have it there.</summary>
    public bool MeetsInRun(Man man) => (man == Selected || man == selection.Next) && chasing.MeetsInRun(man);

    /// <summary>What the level of difficulty makes of the computer's men.</summary>
    public float Difficulty(Side side) => level.Of(side);
    public float Handicap(Side side) => level.Handicap(side);
    public float Slowness(Side side) => level.Slowness(side);
    public float Flusters(Man man) => level.Flusters(Selected, man);

    public void Axis(float horizontal, float vertical) => pad.Move(horizontal, vertical);

    public void KeyDown(InputFunction key)
    {
        if (Side is not { } side) return;
        match.Choices.Stir((ulong)match.Now * 32 + (ulong)key);
        pad.Hold(key, down: true);
        switch (key)
        {
            case InputFunction.Pressure: tackling.StepIn(); break;
            case InputFunction.Sliding: tackling.Slide(); break;
            case InputFunction.Switch: selection.Change(side); break;
            case InputFunction.Keeperrush: keeperCall.Call(Selected); break;
            case InputFunction.Left: match.Saves.Guess = -1; break;
            case InputFunction.Right: match.Saves.Guess = 1; break;
            case InputFunction.Shortpass or InputFunction.Highpass or InputFunction.Longpass or InputFunction.Shot:
                if (!keeperCall.IsMeantNow(Selected)) wishes.Charge(key, Selected);
                break;
        }
    }

    public void KeyUp(InputFunction key)
    {
        pad.Hold(key, down: false);
        if (wishes.Key == key) Kick();
    }

    /// <summary>
    /// A finger that slides off the pass button asks for the high pass instead; the short one is forgotten.
    /// </summary>
    public void Cancel(InputFunction key)
    {
        if (wishes.Key == key) wishes.Drop();
    }

    private void Kick()
    {
        selection.TakeReceiver();
        wishes.Release(Selected);
    }

    /// <summary>A set piece drawn with the finger.</summary>
    public void Gesture(HvInput input)
    {
        if (match.Restarts.Stage == Stage.Ready && Owns(match.Restarts.Side)) wishes.Draw(match.Restarts.Taker, input);
    }

    public KickOrder PastLegs(Man man, KickOrder order) => kicks.PastLegs(man, order);

    public void Step()
    {
        if (Side is not { } side) return;
        if (Selected is { Off: false } waiting) wishes.Step(waiting);
        selection.Step();
        if (!match.Live) return;
        if (possession.HasLost(side)) OnPossession(side.Other);
        var hasBall = possession.IsOf(side);
        if (!hasBall && !match.Periods.InShootout) autoSwitch.Step(side, engages: Challenger(side) is not null);
        selection.NoticeTouch(acts: hasBall || tackling.Presses);
        steering.Step();
        tackling.Step();
    }

    /// <summary>A ball in the air doesn't wait until the key is let go.</summary>
    public void OnHighBall(Man man)
    {
        if (IsAboutToKick(man)) Kick();
    }

    /// <summary>
    /// A pass for which he still draws back leaves before the opponent who steps in; good ones may be quicker.
    /// </summary>
    public bool GetsPassAway(Man man)
    {
        if (man != Selected || match.Owner != man || !match.Skill.Chance(1 - match.Tuning.Difficulty)) return false;
        if (wishes.IsCharging && wishes.Key != InputFunction.Shot) Kick();
        return man.Order is { Waiting: true, ByUser: true, Kind: not KickKind.Shot };
    }

    public void OnKick(Man man, KickOrder order)
    {
        if (!Owns(man.Side) || order.Receiver is not { } receiver) return;
        selection.AnnounceReceiver(receiver);
        if (order.Kind == KickKind.Short && match.Live) GiveAndGo.Start(match, man, receiver);
    }

    public void OnReceive(Man man)
    {
        if (!Owns(man.Side)) return;
        var isAsked = wishes.OnReceive(man) && Selected != man;
        selection.Select(man);
        if (isAsked) wishes.PassOn(man);
        carrying.Begin(man);
    }

    /// <summary>The pass for which the user got his man, or was about to, doesn't come.</summary>
    public void MissPass()
    {
        selection.Recall();
        var isOwnPass = match.Flight.Kicker is { } kicker && Owns(kicker.Side);
        if (isOwnPass && carrying.Since < match.Flight.Since) autoSwitch.OnMissedPass();
    }

    /// <summary>A side has the ball.</summary>
    public void OnPossession(Side side)
    {
        if (!Owns(side)) MissPass();
        // The game lets go of all keys now; that must not kick the ball.
        if (possession.Tell(side)) wishes.Drop();
    }

    public void OnStop()
    {
        selection.Recall();
        wishes.Forget();
    }

    public void OnSetPiece(Man taker)
    {
        OnPossession(taker.Side);
        pad.ForgetSight();
        if (Side is not { } side) return;
        wishes.Drop();
        selection.SelectFor(side, taker);
    }
}
