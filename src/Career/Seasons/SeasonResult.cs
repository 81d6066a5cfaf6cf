namespace HV;

/// <summary>How a season has ended. Its competitions are drawn anew by then.</summary>
/// <param name="Ended">The level of the season that is over.</param>
/// <param name="Next">The level of the new one.</param>
/// <param name="Won">The cups, then the league.</param>
/// <param name="Rank">The user's place, counted from 0.</param>
public sealed record SeasonResult(FixtureListData Ended, FixtureListData Next, IMatchManager[] Won, int Rank)
{
    /// <summary>The teams that changed levels together with the user's; none when he stays.</summary>
    public List<int> Up { get; init; } = [];
    public List<int> Down { get; init; } = [];

    public RegionalLeague Career => Next.seasonInfo;
    public bool IsPromoted => Up.Contains(Career.UserTeamId);
    public bool IsRelegated => Down.Contains(Career.UserTeamId);
    public string TextId => IsPromoted ? "promotion" : IsRelegated ? "Relegation" : Rank == 0 ? "champion" : $"rank_{Rank + 1}";
}
