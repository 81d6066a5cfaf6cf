namespace HV;

public sealed partial record LeagueProto
{
    /// <summary>How often teams meet; reversed, the return matches come in the opposite order.</summary>
    public enum MatchFormat { DoubleRoundRobin, RoundRobin, DoubleRoundReversedRobin }
}
