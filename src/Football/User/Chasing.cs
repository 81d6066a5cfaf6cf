using System.Numerics;

namespace Football;

/// <summary>
/// How the user's man is led without the ball: by the stick, with some help towards a ball or a carrier close by.
/// </summary>
internal sealed class Chasing(Match match, Pad pad, Wishes wishes, Possession possession)
{
    /// <summary>
    /// The stick as it was when he turned for a free ball, or came up to a carrier; null while he does neither.
    /// </summary>
    private Vector2? fetching, staying;

    /// <summary>A free ball is so near to him that he takes it along.</summary>
    public bool Fetches => fetching is not null;

    /// <summary>The user has another man, who begins anew.</summary>
    public void LetGo() => staying = null;

    public void LookForBall(Man? man) => fetching = man is not null && HasAtHand(man) ? pad.Stick : null;

    /// <param name="man">The user's man.</param>
    /// <param name="presses">The user wants him to go for the ball.</param>
    public void Lead(Man man, bool presses)
    {
        staying = StaysOn(man);
        if (Fetches) Fetch(man);
        else if ((presses || staying is not null) && !possession.IsOf(man.Side)) match.Pressing.Press(man);
        else if (!pad.Points) man.Go(man.Position, 0, match.Ball.Ground);
        else if (PointsAtBall(man)) match.Tactics.GoToBall(man);
        else man.Go(man.Position + pad.Stick * 9, pad.Pace);
    }

    /// <summary>
    /// A stick that points roughly at the free ball means the ball, and so does one that aims a kick.
    /// </summary>
    private bool PointsAtBall(Man man) =>
        match.Owner is null && match.IsMeetingBall(man)
        && (wishes.IsCharging || man.Order.Waiting
            || Calc.Dot(Calc.Unit(Calc.Flat(man.BallPoint) - man.Position, pad.Stick), Calc.Unit(pad.Stick)) > 0.7f);

    /// <summary>
    /// Who sprints at a carrier and has come up to him turns when he turns, instead of running on
    /// past him, until the stick says something else.
    /// </summary>
    private Vector2? StaysOn(Man man)
    {
        const float near = 2.5f, persists = 6, at = 0.7f, same = 0.2f;
        if (!pad.Sprint || !pad.Points || match.Owner is not { } owner || owner.Side == man.Side) return null;
        var way = match.Ball.Ground - man.Position;
        if (Calc.Length(way) > (staying is null ? near : persists)) return null;
        if (staying is { } before && Calc.Distance(pad.Stick, before) < same) return before;
        return Calc.Dot(Calc.Unit(way), Calc.Unit(pad.Stick)) > at ? pad.Stick : null;
    }

    /// <summary>
    /// He can get a free ball within two steps and no opponent is clearly before him. Wherever the stick points he
    /// takes it on his way, unless it leads him away from it.
    /// </summary>
    private bool HasAtHand(Man man)
    {
        const float near = 6, soon = 0.8f, persists = 1.2f, at = 0.5f, away = -0.5f;
        if (match.Owner is not null || match.Holder is not null) return false;
        if (man.IsKeeper || man.BusyUntil > match.Now || match.Flight.IsPassTo(man)) return false;
        if (Calc.Distance(man.Position, match.Ball.Ground) > near || possession.IsOf(man.Side)) return false;
        match.Tactics.MeetBall(man);
        if (man.BallTime > (Fetches ? persists : soon)) return false;
        if (match.Pressing.ThreatTo(man.Side) is { } threat && !match.Pressing.CanWinRace(man, threat)) return false;
        // Once he turns for it the ball may get behind him, but the stick still says the same.
        if (!pad.Points || fetching == pad.Stick) return true;
        var way = Calc.Flat(man.BallPoint) - man.Position;
        return Calc.Length(way) < at || Calc.Dot(Calc.Unit(way), Calc.Unit(pad.Stick)) > away;
    }

    /// <summary>He runs through the ball, and slows down for one that he would run past.</summary>
    private void Fetch(Man man)
    {
        const float course = 0.9f;
        match.Tactics.GoToBall(man);
        var point = Calc.Flat(man.BallPoint);
        if (Calc.Dot(Calc.Unit(man.Velocity), Calc.Unit(point - man.Position)) < course) man.Go(point, 9.5f);
    }

    /// <summary>
    /// Who sprints with the stick held the way a through ball goes wants it in his run, even with opponents about: his
    /// man takes it as soon as it comes along before him, and doesn't go back for it.
    /// </summary>
    public bool MeetsInRun(Man man)
    {
        const float ahead = 0.5f, unbroken = 0.8f;
        if (!pad.Sprint || !pad.Points || man.Order.Waiting || wishes.IsCharging) return false;
        if (!match.Flight.IsPassTo(man) || match.Flight.Kind != KickKind.Through) return false;
        if (Calc.Dot(match.Ball.GroundVelocity, pad.Stick) <= 0) return false;
        var pace = unbroken * MathF.Max(Calc.Dot(man.Velocity, pad.Stick), 0);
        for (var i = match.Path.Next(match.Now); i < BallPath.Points; i++)
        {
            var ball = match.Path[i];
            var point = Calc.Flat(ball);
            var until = match.Path.Until(i, match.Now);
            if (ball.Z > man.Profile.Height) continue;
            if (Calc.Dot(point - man.Position, pad.Stick) < ahead + pace * until) continue;
            if (Movement.TimeInRun(man, point) > until) continue;
            (man.BallPoint, man.BallTime, man.BallAt) = (ball, until, match.Now + (int)(until * 100));
            return true;
        }
        return false;
    }
}
