namespace Football;

/// <summary>
/// The key that calls the keeper out kicks as soon as the ball is won. Nobody
/// sees at once that it is: such a kick isn't meant.
/// </summary>
internal sealed class KeeperCall(Match match, Possession possession)
{
    /// <summary>Steps that the user needs to notice that his side has the ball.</summary>
    private const int NoticeSteps = 25;

    /// <summary>A man so near to the ball may win it and pass at once.</summary>
    private const float TackleRange = 3;

    private int? calledAt;

    /// <summary>When the user last called, an opponent came with the ball and nobody was near him.</summary>
    private bool wasNeeded;

    public void Call(Man? selected)
    {
        calledAt = match.Now;
        wasNeeded = match.Owner is { } owner && !match.User.Owns(owner.Side)
            && !(selected is { IsKeeper: false } man && Calc.Distance(man.Position, match.Ball.Ground) < TackleRange);
    }

    /// <summary>A key that is pressed now is meant for the keeper, not for a kick.</summary>
    public bool IsMeantNow(Man? selected) =>
        match.Live && match.Now - possession.WonAt < NoticeSteps && match.Now - calledAt < 2 * NoticeSteps
        && (wasNeeded || selected is { IsKeeper: true });
}
