namespace HV;

/// <summary>The user picks a team: for either side of a friendly.</summary>
public sealed partial class Win_ChooseLeagueClub : WindowBase
{
    public RowsInView teamList = null!;
    public ScrollViewNevigation list = null!;
    public PictureDropdown title = null!, drop = null!;
    public Button btnBack = null!, btnContinue = null!;
    public StringID heading = null!, about = null!;
    public SceneObject info = null!;
    public KeyHints hints = null!;

    private readonly List<int> m_excludeTeam = [];
    private FriendlyMatchManager matchManager = null!;
    private List<int> m_teams = [];
    private TeamsData selected = null!;

    public override void OnOpen(object? parameter)
    {
        btnBack.onClick.Add(Close);
        matchManager = (FriendlyMatchManager)parameter!;
        EventLog.LogEventOnce("enter_view", "view", "choose_friendly_team");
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

    /// <summary>This team can't be chosen; to be told before the present team.</summary>
    public Win_ChooseLeagueClub ExcludeTeam(int id)
    {
        m_excludeTeam.Add(id);
        return this;
    }

    /// <summary>Shows the teams around the present one.</summary>
    public Win_ChooseLeagueClub SelectTeam(int id, FriendlyMatchManager mgr)
    {
        heading.SetString(id == mgr.UserTeamData?.id ? "choose_team" : "choose_opponent");
        InitFriendly(mgr.Teams, id);
        return this;
    }
}
