namespace MatchBatch;

/// <summary>A shot or header at goal, and how both sides stood when it was taken.</summary>
internal sealed class Attempt
{
    public int Side;

    /// <summary>Metres to the middle of the goal.</summary>
    public float Distance;
    public bool Headed, Goal, OnTarget, Blocked;

    /// <summary>The restart from which it was taken at once.</summary>
    public GameMode Restart;

    /// <summary>The side's last kick before it was a cross from play.</summary>
    public bool AfterCross;

    /// <summary>Soon after a corner of the side.</summary>
    public bool AfterCorner;

    /// <summary>What stopped the side's shot a moment ago, so that this one could follow: "keeper", "man" or "other"; null if there was none.</summary>
    public string? Rebound;

    /// <summary>In the seconds before, the side had run down the wing with the ball.</summary>
    public bool AfterWingRun;

    /// <summary>Outfield opponents nearer to their goal than the ball, and team-mates in the penalty area.</summary>
    public int Defenders, Mates;

    public bool FromPlay => Restart == GameMode.Normal;

    public bool IsFreeKick => Restart == GameMode.FreeKick;

    public bool IsFar => FromPlay && !Headed && Distance is >= 20 and < 25;
}
