namespace HV;

public partial class CupMatchBase
{
    /// <summary>The kinds of fixtures.</summary>
    public enum MatchType { FACUP, LEAGUE, FIRENDLY }
}
