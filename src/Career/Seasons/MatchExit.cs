namespace HV;

/// <summary>What the user has to be shown after a match of his career.</summary>
/// <param name="IsLastDay">He has no further fixture this season.</param>
/// <param name="Award">His player who became best scorer with this match.</param>
public sealed record MatchExit(RegionalLeague Career, CupMatchBase Match, bool IsLastDay, ClubPlayer? Award)
{
    /// <summary>The match was simulated.</summary>
    public bool IsFake { get; init; }

    /// <summary>The user comes from the stadium.</summary>
    public bool InGame { get; init; }
}
