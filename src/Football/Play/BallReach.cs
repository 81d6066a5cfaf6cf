namespace Football;

/// <summary>Who gets to the ball in this step: how far foot, head and hands reach, in metres.</summary>
internal sealed class BallReach(Match match, Anticipation anticipation)
{
    /// <summary>
    /// The foot zone lies so far ahead of the body. For a kick, and to turn with his own ball, he takes a long step.
    /// </summary>
    public const float FootZone = 0.2f, Usual = 0.62f, Long = 0.9f;

    /// <summary>Who jumps for a ball gets so far to the side, and so far above his own height.</summary>
    public const float AirZone = 0.75f, Leap = 0.5f;

    /// <summary>For a ball that he saw coming before it was played, and for a high one that he didn't expect.</summary>
    private const float Ready = 0.75f, High = 0.6f;

    /// <summary>For his own ball, when the user leads him.</summary>
    private const float Stretch = 1.2f;

    /// <summary>Nobody reaches farther than this, which saves the exact look at most men.</summary>
    private const float Farthest = 1.6f;

    /// <summary>It comes so high that he plays it with his head.</summary>
    public static bool IsForHead(Man man, in Ball ball) => ball.Position.Z > man.Profile.Height * 0.8f;

    /// <param name="man">Anybody on the pitch.</param>
    /// <param name="distance">Metres from his foot zone to the ball, if he gets to it.</param>
    /// <param name="below">So much higher than he can jump the ball may be.</param>
    public bool CanPlay(Man man, out float distance, float below = 0)
    {
        distance = 99;
        if (man.Off || man.BusyUntil > match.Now || Hinders(man)) return false;
        var gap = match.Ball.Ground - man.Position;
        if (MathF.Abs(gap.X) > Farthest || MathF.Abs(gap.Y) > Farthest) return false;
        var height = match.Ball.Position.Z;
        if (height > man.Profile.Height + Leap + below + match.Keepers.Arms(man, match.Ball.Ground)) return false;
        // He knows where his own ball is, finds it with sole or heel too, and stretches for it when he is held off.
        if (match.Owner == man && match.User.Steers(man)) return (distance = Calc.Length(gap) - FootZone) < Stretch;
        distance = Calc.Distance(match.Ball.Ground, man.Position + man.Front * FootZone);
        return distance < Most(man, height > Touches.HeadHeight);
    }

    /// <summary>Nobody may stop a goalkeeper from giving the ball out of his hands.</summary>
    private bool Hinders(Man man)
    {
        const int released = 30;
        return match.Flight is { Open: true, FromHands: true } flight
            && flight.Kicker!.Side != man.Side && match.Now - flight.Since < released;
    }

    private float Most(Man man, bool high)
    {
        // Whoever jumps for a ball gets as far as the next man.
        if (high && match.Flight.Open && (man.Order.Waiting || anticipation.Expects(man))) return AirZone;
        if (man.Order.Waiting) return Long;
        if (match.Owner == man) return anticipation.IsAstray(man) ? Long : Usual;
        var usual = high ? High : Usual;
        if (!match.Flight.Open || match.Flight.Kicker!.Side == man.Side) return usual;
        return (!high && anticipation.Foresaw(man) ? Ready : usual) + match.Tuning.LungeMetres;
    }

    /// <summary>
    /// In the air height and timing count before place: so many metres nearer to the ball he counts as.
    /// </summary>
    public float InTheAir(Man man)
    {
        const float edge = 0.15f, luck = 0.3f;
        return man.Profile.InTheAir + edge * man.Side.Edge + match.Skill.Unit() * luck;
    }

    /// <summary>
    /// Nobody watches a pass roll by a step beside him: he puts his leg out
    /// for it, though it is too far away or too quick.
    /// </summary>
    public void StretchForPass()
    {
        const float leg = 1.15f, low = 0.4f;
        if (match.Ball.Position.Z > low) return;
        if (match.Flight is not { Open: true, Kind: KickKind.Short or KickKind.Through, Kicker: { } kicker }) return;
        foreach (var man in kicker.Side.Other.Men)
        {
            if (man.Off || man.IsKeeper || man.BusyUntil > match.Now || man.Action != BodyAction.None) continue;
            var gap = match.Ball.Ground - man.Position;
            if (Calc.Length(gap) > leg || Calc.Dot(gap, man.Front) < 0) continue;
            // In this step it is nearest to him.
            var rolls = match.Ball.GroundVelocity - man.Velocity;
            var gone = Calc.Dot(gap, rolls);
            if (gone >= 0 && gone < Calc.Dot(rolls, rolls) * Ball.Step) PutLegOut(man, match.Ball);
        }
    }

    /// <summary>His foot is out after a moment, whether the ball is there or not.</summary>
    public static void PutLegOut(Man man, in Ball ball) => man.Act(BodyAction.StandTackle, 6, 35, ball.Position);
}
