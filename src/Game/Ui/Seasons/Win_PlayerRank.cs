/*
 * Shows the scorers and assisters of one competition at a time. OnOpen keeps the competitions that
 * have rankings and makes a tab for each; choosing a tab calls UpdateList with its position, which
 * picks the competition from the same list. Tabs and list must therefore keep the same order.
 */
namespace HV;

/// <summary>The best scorers and assisters of the season's league and of its long cups.</summary>
public sealed class Win_PlayerRank : WindowBase
{
    public PlayerRankList topScorers = null!, topAssists = null!;
    public Button btnBack = null!;
    public SceneObject toggles = null!;
    public CompetitionBar top = null!;
    public Label subTitle = null!;

    private List<IMatchManager> competitions = [];
    private int userTeamId;
    private BannerHelper bannerHelper;

    /// <param name="parameter">The calendar of a level.</param>
    public override void OnOpen(object? parameter)
    {
        var level = (FixtureListData)parameter!;
        bannerHelper.CheckBannerStatus(showBanner: true);
        btnBack.onClick.Add(Close);
        userTeamId = level.UserTeamId;
        // Filtered before the tabs are made, so that tab positions match this list. The league
        // comes first and passes the filter, so the list isn't empty.
        competitions = CompetitionTab.CompetitionsOf(level).FindAll(HasRankings);
        CompetitionTab.ShowAll(toggles, competitions, UpdateList);
    }

    /// <param name="offset">The tab, counted from 0.</param>
    public void UpdateList(int offset)
    {
        // With three competitions, 5 becomes 2 and -1 becomes 0.
        var competition = competitions[Math.Clamp(offset, 0, competitions.Count - 1)];
        var cup = competition as FACup;
        top.Show(competition);
        subTitle.text = competition.Name;
        // Whatever isn't an FACup is taken to be a League.
        topScorers.Show(cup?.GoalRank ?? ((League)competition).GoalRank, competition, userTeamId);
        topAssists.Show(cup?.AssistRank ?? ((League)competition).AssistRank, competition, userTeamId);
    }

    public override void OnClose()
    {
        base.OnClose();
        bannerHelper.OnLeave();
    }

    /// <summary>
    /// Cups of other detail types get no tab.
    /// </summary>
    private static bool HasRankings(IMatchManager competition) =>
        competition is not FACup cup || cup.CupProto.rules.detailType is CupRules.DetailType.LeagueCup or CupRules.DetailType.Champion;
}
