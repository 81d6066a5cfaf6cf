namespace Football;

/// <summary>The kick that the user wishes for: the key that he holds, and his last wish until somebody has carried it out.</summary>
internal sealed class Wishes(Match match, Pad pad, UserKicks kicks)
{
    /// <summary>Steps for which a wish waits for a man with the ball, and for which it is adapted to a pass that is on its way.</summary>
    private const int KeepWish = 60, LongestWish = 250;

    /// <summary>Who holds a key for so many steps without having the ball goes for the ball with it.</summary>
    private const int HeldSteps = 40;

    /// <summary>From farther away nobody shoots a ball that was meant for another man.</summary>
    private const float LongestSnapshot = 25;

    private int heldSince;
    private Wish wish;

    /// <summary>Nobody could carry out the last wish yet.</summary>
    private bool isOpen;

    /// <summary>The key of a kick that he holds: the longer, the stronger.</summary>
    public InputFunction? Key { get; private set; }

    public bool IsCharging => Key is not null;

    public int HeldFor => match.Now - heldSince;

    public void Charge(InputFunction key, Man? man)
    {
        Key = key;
        heldSince = match.Now;
        if (key == InputFunction.Longpass && man is not null && match.Owner == man) kicks.CallRunner(man, pad.Aim(man));
    }

    /// <summary>The key is still down, but letting go of it kicks nothing.</summary>
    public void Drop() => Key = null;

    /// <summary>Play stops: nobody carries it out any more.</summary>
    public void Forget()
    {
        Key = null;
        isOpen = false;
    }

    /// <summary>He lets go of the key: the man kicks, or will do so when he gets the ball.</summary>
    public void Release(Man? man)
    {
        if (Key is not { } key) return;
        Key = null;
        if (man is null || match.Periods.Over) return;
        var longest = key == InputFunction.Shot ? match.Tuning.ShotCharge : match.Tuning.PassCharge;
        wish = new(key, Calc.Clamp01(HeldFor / (float)longest), pad.Aim(man), match.Now);
        isOpen = match.Live && match.Owner != man && match.Holder != man;
        var order = match.Restarts.Stage == Stage.Ready && !pad.Points ? Undirected(man) : Order(man);
        order.Since = match.Now;
        if (match.Restarts.Stage == Stage.Ready && match.Restarts.Taker == man) man.Order = order;
        if (!match.Live) return;
        if (match.Holder == man) match.Keepers.Release(man, order);
        else if (match.Owner == man || match.IsMeetingBall(man)) Decide(man, order);
    }

    private KickOrder Order(Man man) => kicks.Make(man, wish.Key, wish.Charge, wish.Aim, pad.Raw);

    /// <summary>Without a direction a throw-in goes to whoever is free, and a kick-off to the man beside the ball.</summary>
    private KickOrder Undirected(Man man) => match.Restarts.Kind switch
    {
        GameMode.ThrowIn => match.Restarts.UsualKick with { ByUser = true },
        GameMode.KickOff => kicks.ToPartner(man),
        _ => Order(man),
    };

    /// <summary>Who asks again doesn't want to wait anew.</summary>
    private void Decide(Man man, KickOrder order)
    {
        var since = man.Order is { Waiting: true, ByUser: true } ? man.Order.Since : match.Now;
        match.Kicks.Decide(man, order);
        man.Order.Since = since;
    }

    /// <summary>A set piece drawn with the finger; a damaged drawing changes nothing.</summary>
    public void Draw(Man taker, HvInput input)
    {
        if (input.Vec.Count < 3 || !input.Vec.Take(3).All(float.IsFinite)) return;
        taker.Order = kicks.FromGesture(taker, input) with { Since = match.Now };
    }

    /// <summary>What he shall do with a pass at his first touch holds until it comes; any other wish is soon forgotten.</summary>
    public void Step(Man man)
    {
        if (!match.Live || match.Owner == man || man.Order is not { Waiting: true, ByUser: true } order) return;
        if (match.IsMeetingBall(man) && match.Now - wish.Since < LongestWish) Adapt(man);
        else if (match.Now - order.Since > KeepWish) man.Order = default;
    }

    /// <summary>Until the pass comes the others run on.</summary>
    private void Adapt(Man man)
    {
        if (man.BallTime < 0.3f || match.Now % 10 != 0) return;
        man.Order = Order(man) with { Since = match.Now - Kicks.Windup };
    }

    /// <summary>One of his men has the ball now. True if a wish has waited for that.</summary>
    public bool OnReceive(Man man)
    {
        // A key held for a ball that nobody has passed to him was meant to win it.
        if (match.Flight.Kicker?.Side != man.Side && HeldFor > HeldSteps) Key = null;
        var waits = isOpen && match.Now - wish.Since < KeepWish;
        isOpen = false;
        return waits;
    }

    /// <summary>It was asked for while another man seemed to get the ball.</summary>
    public void PassOn(Man man)
    {
        if (man.IsKeeper || (wish.Key == InputFunction.Shot && Calc.Distance(man.Position, man.Side.Goal) > LongestSnapshot)) return;
        match.Kicks.Decide(man, kicks.Make(man, wish.Key, wish.Charge, pad.Aim(man), pad.Raw));
    }
}
