namespace HV;

/// <summary>The clubs with which a career may begin at one level.</summary>
internal sealed class ClubOffer
{
    private readonly FixtureListData level;
    private readonly HashSet<int> offered;

    public ClubOffer(FixtureListData level)
    {
        this.level = level;
        offered = [.. Career.GetOptionalTeam(level.Name)];
        List<int> all = [.. Career.AllTeams.Select(static team => team.id)];
        Teams = all.CutInLine(all.Count, offered.Contains);
    }

    /// <summary>All clubs of the career, those on offer first.</summary>
    public List<int> Teams { get; }

    private RegionalLeague Career => level.seasonInfo;

    public bool IsLocked(int team) => !offered.Contains(team);

    /// <summary>In a master league every club begins equally strong.</summary>
    public int AbilityOf(TeamsData team) => Career.IsMasterLeague ? TransferManager.TeamInitialRating : team.Ability;

    /// <summary>Leaves the windows of the choice and begins the first season.</summary>
    public void Begin(WindowBase picker, int team)
    {
        if (IsLocked(team)) return;
        picker.Close();
        ViewManager.Instance.CloseWindow(WindowID.Win_Choose_League, withAnim: true);
        Career.ChooseTeam(team, level.Name, needRest: true, giveUp: Career.UserTeamId > 0);
        Career.Controller.ShowNewSeasonView(level, isOnCreate: true);
    }
}
