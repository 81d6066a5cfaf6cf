namespace Football;

/// <summary>From the whistle until the ball is put down: scenes, cards, changes of men, and the taker's way.</summary>
internal sealed class Stoppage(Match match, DeadBall restart, Incidents incidents, Gathering gathering)
{
    /// <summary>How long a scene and a taker on his way may hold a restart up.</summary>
    private const int LongestScene = 3500, LongestWalk = 400;

    /// <summary>Steps until a card is shown, and for the scenes about it and about a change.</summary>
    private const int CardAfter = 120, CardScene = 350, ChangeScene = 120;

    private const int LongAgo = -1000;

    private int since = LongAgo, placeAt, heldUntil;

    /// <summary>The computer has had its changes at this dead ball, or lets the user aim.</summary>
    private bool hasChanged;

    public int Lasts => match.Now - since;

    /// <param name="isReplayed">The game will want to show the scene again.</param>
    public void Start(bool isReplayed)
    {
        since = match.Now;
        heldUntil = 0;
        placeAt = match.Now + Wait(isReplayed);
        restart.IsCovered = hasChanged = false;
    }

    /// <summary>Replays start two seconds after shots and offsides and want live pictures until then.</summary>
    private int Wait(bool isReplayed) => restart.Kind switch
    {
        GameMode.KickOff => 400,
        GameMode.FreeKick or GameMode.Penalty => 250,
        _ => isReplayed ? 250 : 120,
    };

    /// <summary>The game shows a scene: either hold everything, or go on at once with all men in place.</summary>
    public void Skip(bool hold)
    {
        if (hold)
        {
            heldUntil = match.Now + LongestScene;
            match.Feelings.FollowScene();
            return;
        }
        heldUntil = 0;
        restart.IsCovered = true;
        placeAt = Math.Min(placeAt, match.Now + 1);
    }

    public void OnCard() => placeAt = match.Now + CardScene;

    /// <summary>True when the ball may be put down.</summary>
    public bool Step()
    {
        if (Lasts == CardAfter) incidents.ShowCard();
        if (Lasts % 20 == 10) gathering.Walk(ready: false);
        if (match.Now < placeAt || match.Now < heldUntil || Change()) return false;
        return restart.IsHidden || restart.AwaitsTaker || gathering.HasTaker || match.Now > placeAt + LongestWalk;
    }

    /// <summary>
    /// The game shows the change before play goes on. The user's men come on until somebody runs up; the computer has
    /// one such break at a dead ball.
    /// </summary>
    public bool Change()
    {
        var changes = match.Periods.Substitutions;
        if ((hasChanged && !changes.AreAskedBy(match.Setup.GameTeam)) || !changes.Apply()) return false;
        hasChanged = true;
        restart.IsCovered = false;
        placeAt = match.Now + ChangeScene;
        gathering.ChooseTaker();
        return true;
    }

    public void End() => hasChanged |= match.User.Owns(restart.Side);
}
