/*
 * Runs the hub of a club career, with the club, the day and the league table. OnOpen and ShowEdits
 * let the base class do its part and then redraw the club, while ShowDay redraws the table with
 * each day shown. Days without a fixture are handled here as days off in the league. The buttons
 * lead to the line-up, settings and season windows.
 */
namespace HV;

/// <summary>The hub of a club career.</summary>
public sealed class Win_Season : CareerHub
{
    public Button btnCalendar = null!, BtnInfo = null!, btnFromation = null!, btnSetting = null!, btnPlayerRank = null!;
    public SceneObject leagueInfoList = null!;
    public GUITeamIcon UserTeamIcon = null!;
    public Label clubName = null!;

    /// <summary>Lets a developer pass over ten matches.</summary>
    public Button crest = null!;

    protected override int PageSize => 5;

    public override void OnOpen(object? parameter)
    {
        base.OnOpen(parameter);
        ShowClub();
    }

    public override void ShowEdits()
    {
        base.ShowEdits();
        ShowClub();
    }

    /// <summary>
    /// The fixture is looked up first, because a day off has no match for the panel to show.
    /// </summary>
    public override void UpdateCurrentDay(Schedule schedule)
    {
        if (FixtureListData.GetMatchBySchedule(schedule) == null) day.ShowDayOff(FixtureListData.league);
        else base.UpdateCurrentDay(schedule);
    }

    public override string GetMatchTimeStr(Schedule schedule, CupMatchBase match) =>
        $"{DateTexts.MatchTime(schedule.Date, match.MatchManager.RoundName(match.round))} · {DateTexts.Weather(match)}";

    public void ShowLeagueInfo() => ShowLeagueInfo(FixtureListData.league.Rank, FixtureListData.league.UserTeamData, FixtureListData.league);

    /// <summary>
    /// The list must be in table order, as a standing's position in it becomes its place: index 0
    /// is shown as 1.
    /// </summary>
    public void ShowLeagueInfo(List<PointRaceStatistics> info, TeamsData? userTeam, IMatchManager mgr)
    {
        ListRows.Fill<ShortTableRow, PointRaceStatistics>(leagueInfoList, info, (row, standing) => row.Show(info.IndexOf(standing), standing, userTeam, mgr));
        // FindIndex gives -1 when there is no user team or it isn't in the table; the list then
        // scrolls to the top.
        scrollToItem(Math.Max(0, info.FindIndex(standing => standing.teamId == userTeam?.id)));
    }

    public void scrollToItem(int idx) => ListRows.ScrollTo(leagueInfoList, idx);

    protected override void InitButton()
    {
        base.InitButton();
        btnFromation.onClick.Add(() => OpenLineUp(parameter: null, showOppFormation: true));
        btnSetting.onClick.Add(static () => MainView.OpenSettings("season"));
        btnCalendar.onClick.Add(() => OpenSeasonWindow(WindowID.Win_SeasonCalendar));
        BtnInfo.onClick.Add(() => OpenSeasonWindow(WindowID.Win_SeasonInfo));
        btnPlayerRank.onClick.Add(() => OpenSeasonWindow(WindowID.Win_PlayerRank));
        // The handler is added in either case; this setting decides whether the crest is enabled.
        crest.Enabled = PlayerSetting.Cheated;
        crest.onClick.Add(SkipTenMatches);
    }

    /// <summary>
    /// Filled again with each day, since results change the table.
    /// </summary>
    protected override void ShowDay(Schedule today)
    {
        base.ShowDay(today);
        ShowLeagueInfo();
    }

    /// <summary>
    /// Takes the club from nextMatch, so that must be set beforehand; both callers run their base
    /// method first.
    /// </summary>
    private void ShowClub()
    {
        UserTeamIcon.Fill(nextMatch.UserTeam!, isHome: true, opp: -1);
        clubName.text = nextMatch.UserTeam!.RealName;
    }

    private void SkipTenMatches()
    {
        // Blocks a second press, which would otherwise pass over another ten matches.
        crest.interactable = false;
        Close();
        FixtureListData.CheatFinishTenMatch();
    }
}
