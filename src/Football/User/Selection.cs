namespace Football;

/// <summary>Whom the user controls, who comes next, and whom he chooses himself.</summary>
internal sealed class Selection(Match match, Pad pad, Wishes wishes, Chasing chasing)
{
    /// <summary>Steps after a pass until its receiver is the user's.</summary>
    private const int ReceiverAfter = 12;

    /// <summary>
    /// Steps that the user needs to notice a new man, and until what he still
    /// held for the man before is meant for this one.
    /// </summary>
    private const int NoticeSteps = 25, HeldSteps = 40;

    /// <summary>
    /// Who presses the key again within so many steps wants neither the man whom he has now nor the one before.
    /// </summary>
    private const int ChoosingSteps = 75;

    private readonly Switching switching = new(match);
    private int nextAt;

    /// <summary>From whom the present man has taken over, and whom the user didn't want when he last chose.</summary>
    private Man? before, passedOver;

    public Man? Man { get; private set; }

    /// <summary>He is marked already and will be the user's in a moment.</summary>
    public Man? Next { get; private set; }

    /// <summary>The step in which the user got his man.</summary>
    public int Since { get; private set; }

    /// <summary>The step in which he last asked for another man.</summary>
    public int ChosenAt { get; private set; } = -AutoSwitch.KeepChoice;

    /// <summary>The user has not moved his new man yet: he goes on with his task instead of stopping dead.</summary>
    public bool IsUntouched { get; private set; }

    /// <summary>The present man came by himself, and the user may still act for the one before.</summary>
    public bool CameUnseen => WasGiven(HeldSteps);

    private bool WasGiven(int steps) => match.Now - Since < steps && Since > ChosenAt + 1;

    public void Step()
    {
        if (Man is { Off: true }) Man = null;
        if (match.Live && Next is { } next && match.Now >= nextAt && IsAwaited(next)) Select(next);
    }

    /// <summary>
    /// The user takes the receiver over when he sees him, and anybody else when he has let go of the key of a kick.
    /// </summary>
    private bool IsAwaited(Man next) => match.Flight.IsPassTo(next) ? switching.IsSeen(next) : !wishes.IsCharging;

    public void Select(Man man)
    {
        if (Next is not null && Next != man) Mark(man);
        Next = null;
        if (Man == man) return;
        before = Man;
        Man = man;
        Since = match.Now;
        IsUntouched = true;
        pad.Outdate();
        chasing.LetGo();
    }

    public void Announce(Man man, int after = 0)
    {
        Next = man;
        nextAt = match.Now + after;
        Mark(man);
    }

    public void AnnounceReceiver(Man man) => Announce(man, ReceiverAfter);

    /// <summary>The man who was announced doesn't come: his mark goes to the present one.</summary>
    public void Recall()
    {
        if (Next is not null && Man is not null) Mark(Man);
        Next = null;
    }

    public void Mark(Man man) => match.Tell(OpCode.ScDesignatedTeamPossessionPlayer, man.Side.Index, man.EngineId);

    /// <summary>
    /// Whoever plays on at once means the man to whom the ball is on its way. False if there is none.
    /// </summary>
    public bool TakeReceiver()
    {
        if (Next is not { } receiver || !match.Flight.IsPassTo(receiver)) return false;
        Select(receiver);
        return true;
    }

    /// <param name="acts">He does something else with his man than steer him.</param>
    public void NoticeTouch(bool acts)
    {
        // A stick that was held for the man before is not meant for this one yet.
        if (acts || pad.PointsAnew || (pad.Points && match.Now - Since > HeldSteps)) IsUntouched = false;
    }

    /// <summary>The user asks for another man.</summary>
    public void Change(Side side)
    {
        if (!match.Live || match.Periods.InShootout || (match.Owner ?? match.Holder) == Man) return;
        if (TakeReceiver() || Man is not { } man) return;
        // The key came just after the automatic switch: it was meant for the man before.
        var late = WasGiven(NoticeSteps);
        var again = match.Now - ChosenAt < ChoosingSteps;
        var unwanted = late ? before : again ? passedOver : null;
        if (switching.Next(side, man, unwanted, pad.Stick, late) is not { } best) return;
        passedOver = best == man ? null : man;
        ChosenAt = match.Now;
        if (best != man) Announce(best);
    }

    /// <summary>At a set piece the user has its taker, or else the man who will be next to it.</summary>
    public void SelectFor(Side side, Man taker)
    {
        if (taker.Side == side) Select(taker);
        else if (match.Restarts.Kind == GameMode.Penalty) Select(side.Keeper);
        else Select(Switching.Nearest(side, match.Restarts.Spot));
        if (match.Restarts.Kind == GameMode.KickOff) Mark(taker);
    }
}
