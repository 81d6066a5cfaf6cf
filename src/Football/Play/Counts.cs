using System.Diagnostics.CodeAnalysis;

namespace Football;

/// <summary>What a side has done so far.</summary>
internal struct Counts
{
    public int PenaltyGoals, Shots, OnTarget, FreeKicks, Corners, Fouls, Passes, PassesCompleted;
    public int ThrowIns, Offsides, Penalties, Yellows, Reds, Saves;

    /// <summary>Steps with the ball.</summary>
    public int Possession;

    /// <summary>The counters that are reported and stored, but for the goals, which are the side's score.</summary>
    [UnscopedRef]
    public ref int this[TeamStats counter]
    {
        get
        {
            switch (counter)
            {
                case TeamStats.PenaltyScoreCount: return ref PenaltyGoals;
                case TeamStats.ShootCount: return ref Shots;
                case TeamStats.FreekickCount: return ref FreeKicks;
                case TeamStats.CornerkickCount: return ref Corners;
                case TeamStats.FoulCount: return ref Fouls;
                case TeamStats.PassCount: return ref Passes;
                default: throw new ArgumentOutOfRangeException(nameof(counter), counter, "nobody counts this");
            }
        }
    }
}
