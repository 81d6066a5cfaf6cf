/*
 * Shows the club choice for the next friendly, with the home club excluded and the away club
 * selected; Prepare creates the cup first because Opened reads the match from it.
 */
namespace Support.Windows;

/// <summary>An opponent for the first friendly.</summary>
internal sealed class TeamPickSample : IWindowSample
{
    public string Window => WindowID.Win_Choose_LeagueClub;

    public object? Prepare()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        return FriendlyMatchManager.Instance;
    }

    public void Opened(WindowBase window)
    {
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        ((Win_ChooseLeagueClub)window).ExcludeTeam(match.homeId).SelectTeam(match.awayId, FriendlyMatchManager.Instance);
    }
}
