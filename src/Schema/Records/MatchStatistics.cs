using Common;

namespace EngineMessages;

public partial class MatchStatistics : IRecycleable
{
    public void OnCreateFromPool()
    {
    }

    /// <summary>The next user merges a payload into this message, which appends to its lists.</summary>
    public void OnReleaseToPool()
    {
        Possession = 0;
        TeamStatistics.Clear();
        GoalInfo.Clear();
        YellowCardPlayerIds.Clear();
        RedCardPlayerIds.Clear();
        Debugfields.Clear();
    }
}
