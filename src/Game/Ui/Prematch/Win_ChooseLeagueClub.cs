namespace HV;

/// <summary>The user picks a team: for a new career, for a cup, or for either side of a friendly.</summary>
public sealed partial class Win_ChooseLeagueClub : WindowBase
{
    public RowsInView teamList = null!;
    public ScrollViewNevigation list = null!;
    public PictureDropdown title = null!, drop = null!;
    public Button btnBack = null!, btnContinue = null!;
    public StringID heading = null!, about = null!;
    public Label competition = null!;
    public TeamInfoPanel info = null!;
    public KeyHints hints = null!;

    private readonly List<int> m_excludeTeam = [];
    private TeamDataManager teamStore = null!;
    private FixtureListData? fixtureListData;
    private ClubOffer? offer;
    private List<int> m_teams = [];
    private TeamsData selected = null!;

    /// <param name="parameter">The calendar of a career's level, a new cup, or the friendlies.</param>
    public override void OnOpen(object? parameter)
    {
        btnBack.onClick.Add(Close);
        switch (parameter)
        {
            case FixtureListData level: OpenFor(level); break;
            case FACup cup: OpenFor(cup); break;
            case FriendlyMatchManager friendlies: OpenFor(friendlies); break;
            default: list.Owner.SetActive(false); break;
        }
    }

    /// <summary>What happens with the chosen team before the window closes.</summary>
    public Win_ChooseLeagueClub SetContinueAction(Action<int> action)
    {
        btnContinue.onClick.Add(() =>
        {
            action(selected.id);
            Close();
        });
        return this;
    }

    /// <summary>This team can't be chosen; in a friendly to be told before the present team.</summary>
    public Win_ChooseLeagueClub ExcludeTeam(int id)
    {
        m_excludeTeam.Add(id);
        if (m_teams.Count > 0) InitializeList(m_teams);
        return this;
    }

    /// <summary>Chooses a team; in a friendly the teams around it are shown.</summary>
    public Win_ChooseLeagueClub SelectTeam(int id, IMatchManager mgr)
    {
        if (mgr is FriendlyMatchManager friendlies)
        {
            heading.SetString(id == mgr.UserTeamData?.id ? "choose_team" : "choose_opponent");
            InitFriendly(friendlies.Teams, id);
        }
        else if (m_teams.Contains(id)) InitializeList(m_teams, id);
        return this;
    }

    private void OpenFor(FixtureListData level)
    {
        fixtureListData = level;
        offer = new ClubOffer(level);
        teamStore = level.seasonInfo.TeamManager;
        HidePickers(level.league.Name, "choose_club");
        InitializeList(offer.Teams);
        btnContinue.onClick.Add(() => offer.Begin(this, selected.id));
    }

    /// <summary>The window stays below the draw, and goes with it.</summary>
    private void OpenFor(FACup cup)
    {
        EventLog.LogEventOnce("enter_view", "view", "choose_team");
        teamStore = cup.TeamDataManager;
        m_excludeTeam.AddRange(cup.CupProto.rules.bannedTeams);
        HidePickers(cup.Name, "choose_team");
        info.ShowCup(cup);
        InitializeList(cup.GetAllOptionalTeams());
        btnContinue.onClick.Add(() => CupWindows.Draw(cup, selected.id));
    }

    private void OpenFor(FriendlyMatchManager friendlies)
    {
        EventLog.LogEventOnce("enter_view", "view", "choose_friendly_team");
        teamStore = friendlies.TeamDataManager;
        competition.text = friendlies.Name;
    }

    /// <summary>The list takes their room.</summary>
    private void HidePickers(string competitionName, string task)
    {
        competition.text = competitionName;
        heading.SetString(task);
        title.Owner.SetActive(false);
        drop.Owner.SetActive(false);
        hints.HidePageKeys();
        var box = list.Owner.Rect;
        box.OffsetMax = box.OffsetMax with { Y = title.Owner.Rect.OffsetMax.Y };
    }
}
