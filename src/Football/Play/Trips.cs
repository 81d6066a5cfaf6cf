namespace Football;

/// <summary>A leg that missed the ball stays in the carrier's way and may trip him.</summary>
internal sealed class Trips(Match match)
{
    /// <summary>It stays there for so many steps, and trips him within so many metres of its man.</summary>
    private const int LegSteps = 30;
    private const float Reach = 0.95f;

    /// <summary>
    /// The hardest foul that comes of the user's pressing alone is far from a card. A booked man holds back.
    /// </summary>
    private const float PressingHardness = 0.4f, BookedHardness = 0.68f;

    /// <summary>
    /// How often a leg is left, next to the computer's men in midfield: by the user's man who only presses, by his
    /// mates, and before the own goal. From behind it is more.
    /// </summary>
    private const float WhenPressing = 0.06f, UsersMates = 0.3f, BeforeGoal = 2.2f, FromBehind = 1.7f;

    private Man? late, passing;
    private int lateUntil;
    private bool onlyPressed;

    /// <summary>He has tackled in vain.</summary>
    public void LeaveLeg(Man man, Man owner)
    {
        const float beside = 0.1f, run = 3;
        var behind = Calc.Dot(Calc.Unit(man.Position - owner.Position), owner.Front) < beside;
        // The user presses without asking for a tackle.
        var presses = man == match.User.Selected;
        var desperate = presses ? WhenPressing
            : match.User.Owns(man.Side) ? UsersMates
            : Pitch.InBox(owner.Position, -man.Side.Direction) ? BeforeGoal : 1;
        // Nobody trips a man who stands.
        desperate *= Calc.Clamp01(Calc.Length(owner.Velocity) / run);
        var chance = (behind ? FromBehind : 1) * match.AgainstAttackOf(owner.Side).FoulChance * desperate;
        if (!match.Luck.Chance(chance)) return;
        (late, passing, lateUntil, onlyPressed) = (man, owner, match.Now + LegSteps, presses);
    }

    /// <summary>Nobody is fouled who hasn't been touched.</summary>
    public void Step()
    {
        if (late is not { } man) return;
        var isDown = passing!.Off || passing.Action is BodyAction.FallForward or BodyAction.Stumble;
        if (match.Now > lateUntil || isDown) late = null;
        else if (Calc.Distance(man.Position, passing.Position) < Reach)
        {
            late = null;
            var care = onlyPressed ? PressingHardness : man.Booked ? BookedHardness : 1;
            var severity = match.Referee.DrawSeverity() * care;
            // Nobody is sent off for a leg that he left in the way: the worst go down and take the man.
            if (severity > Referee.RedFrom) match.Slides.Into(man, passing);
            match.Referee.Foul(man, passing, severity, hard: false);
        }
    }
}
