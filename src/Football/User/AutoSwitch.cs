namespace Football;

/// <summary>
/// When the user gets a better placed man without asking for him. Whom he gets is up to <see cref="Switching"/>.
/// </summary>
internal sealed class AutoSwitch(Match match, Selection selection, Wishes wishes)
{
    /// <summary>
    /// Steps for which a man whom the user chose himself stays his; half as many if a pass has changed everything.
    /// </summary>
    public const int KeepChoice = 150;

    /// <summary>Steps for which any other man stays with him as long as nobody kicks the ball.</summary>
    private const int KeepMan = 140;

    /// <summary>Steps for which a user who went for the ball with his man still means to.</summary>
    private const int EngagedSteps = 40;

    /// <summary>Steps after which a shot or a pass has come to its end.</summary>
    private const int LongestShot = 120, LongestPass = 300;

    private readonly Switching switching = new(match);
    private int engagedAt, missedAt;

    /// <summary>A kick turns the ball away from where his stick points before he can follow it.</summary>
    private bool IsNewPass => (match.Flight.Open && match.Flight.Since > selection.Since) || missedAt > selection.Since;

    /// <param name="side">The user's side, which is without the ball.</param>
    /// <param name="engages">He is going for the ball with his man.</param>
    public void Step(Side side, bool engages)
    {
        if (engages) engagedAt = match.Now;
        if (wishes.IsCharging || selection.Next is not null || match.Now % 5 != 0) return;
        if (selection.Man is { } man && !MayLeave(man)) return;
        var engaged = match.Now - engagedAt < EngagedSteps;
        if (switching.Successor(side, selection.Man, engaged, IsNewPass) is { } best) selection.Announce(best);
    }

    /// <summary>
    /// A pass of his own side went wrong: the ball is elsewhere, and so may be the man whom he wants.
    /// </summary>
    public void OnMissedPass() => missedAt = match.Now;

    /// <summary>
    /// A kick changes everything; otherwise the user keeps a man for a while, and longer one whom he chose.
    /// </summary>
    private bool MayLeave(Man man)
    {
        if (!match.Tuning.AutoSwitch || man.Order.Waiting || man.SlideUntil > match.Now) return false;
        // A shot is the keeper's; who comes next depends on where it goes from him.
        var age = match.Now - match.Flight.Since;
        if (match.Flight is { Open: true, Kind: KickKind.Shot, Deflected: false } && age < LongestShot) return false;
        var kept = match.Now - selection.Since;
        var sinceChoice = match.Now - selection.ChosenAt;
        var rest = 15 * match.Tuning.AutoSwitchDelay;
        if (IsNewPass) return kept >= rest && sinceChoice >= KeepChoice / 2;
        // One change for a pass is enough: he is on his way to where it comes down.
        if (match.Flight is { Open: true, Receiver: not null } && age < LongestPass) return false;
        return kept >= MathF.Max(2 * rest, KeepMan) && sinceChoice >= KeepChoice;
    }
}
