namespace Football;

/// <summary>When a ball that lies ready may be played: everybody has come, and the user has had time to aim.</summary>
internal sealed class Whistle(Match match, DeadBall restart, Gathering gathering)
{
    /// <summary>
    /// How long the men of a wall may hold a restart up, and a corner its taker, who may come from the other half.
    /// </summary>
    private const int LongestWall = 400, LongestRun = 900;

    /// <summary>Until a user's kick may leave.</summary>
    private const int UserDelay = 50;

    private int readyAt;

    public int Waited => match.Now - readyAt;

    public void Start() => readyAt = match.Now;

    public bool Blows
    {
        get
        {
            var taker = restart.Taker;
            // Who has made up his mind need not wait for the others.
            var quick = taker.Order.ByUser && restart.Kind != GameMode.Penalty && Waited >= UserDelay;
            if (Waited < Delay && !quick) return false;
            return taker.Order.Waiting || !(match.User.Steers(taker) ? LetsUserAim : AwaitsMen);
        }
    }

    private int Delay => restart.Kind switch
    {
        GameMode.KickOff => 210,
        GameMode.Penalty => 180,
        GameMode.Corner => 170,
        GameMode.FreeKick => 140,
        GameMode.GoalKick => 110,
        _ => 100,
    };

    /// <summary>
    /// After so many steps a user who does nothing has it done for him; aiming from behind the ball takes longer.
    /// </summary>
    private int UserTime => restart.Kind is GameMode.KickOff or GameMode.ThrowIn ? 1000 : 1500;

    /// <summary>A kick for which he still holds the key is his, or his release would play the ball on.</summary>
    private bool LetsUserAim => Waited < UserTime || (match.User.IsAboutToKick(restart.Taker) && Waited < 2 * UserTime);

    private bool AwaitsMen => Waited < (restart.AwaitsTaker ? LongestRun : LongestWall) && !gathering.IsComplete;
}
