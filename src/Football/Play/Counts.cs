namespace Football;

/// <summary>What a side has done so far.</summary>
internal struct Counts
{
    public int PenaltyGoals, Shots, OnTarget, FreeKicks, Corners, Fouls, Passes, PassesCompleted;
    public int ThrowIns, Offsides, Penalties, Yellows, Reds, Saves;

    /// <summary>Steps with the ball.</summary>
    public int Possession;
}
