namespace HV;

/// <summary>Leads the user through the windows of a career.</summary>
public interface IRegionalLeagueController
{
    /// <param name="isFake">The match was simulated.</param>
    /// <param name="inGame">The user comes from the stadium.</param>
    /// <param name="isLastDay">He has no further fixture this season.</param>
    void OnMatchExit(CupMatchBase match, bool isFake, bool inGame, bool isLastDay, ClubPlayer? AwardWinningPlayer);

    /// <param name="isOnCreate">The career has just begun.</param>
    void ShowNewSeasonView(FixtureListData fixtureList, bool isOnCreate);

    /// <summary>Opens the career's hub with today's fixture.</summary>
    WindowBase? OpenSeasonMainView(CupMatchBase? cupMatch);
}
