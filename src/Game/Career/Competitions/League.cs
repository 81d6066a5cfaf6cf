namespace HV;

/// <summary>One level of a country's leagues in a season.</summary>
public abstract class League
{
    public LeagueProto leagueProto { get; protected init; } = new();

    /// <summary>Places that lead to the cup of champions, -1 without one.</summary>
    public int ChampionsQualification() => -1;
}
