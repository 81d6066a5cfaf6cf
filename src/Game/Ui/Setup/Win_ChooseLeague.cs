/*
 * Lets the user settle on one cup or one level of a career, then hands it to the step that
 * follows. OnOpen wires what both uses share, and a Fill method has to follow it to add the list
 * and the remaining button handlers. A chosen row leads to an UpdateTeamList, which stores the
 * choice in cupSelected or starts the choice of a level for FixtureListData. The continue button
 * reads that field only when pressed, so taking the first row while filling is what gives it a
 * value.
 */
namespace HV;

/// <summary>The user picks a cup, or a career and its level, before he picks his team. It stays open below the windows that follow.</summary>
public sealed class Win_ChooseLeague : WindowBase
{
    public SceneObject leagueList = null!, regionLeagueRoot = null!, regionLeagueList = null!, nothingLeft = null!;
    public CupRulesPanel rulesRoot = null!;
    public LevelFacts simpleLeagueList = null!;
    public Button btnBack = null!, btnContinue = null!;

    /// <summary>Asks before it leads on. It stays hidden, as no career that is offered here has been begun.</summary>
    public Button btnCreateNewCup = null!;

    public StringID kind = null!, heading = null!;

    private CupRules? cupSelected;
    private FixtureListData? FixtureListData;

    internal static void OpenForCups() => ViewManager.Instance.OpenWindow<Win_ChooseLeague>(WindowID.Win_Choose_League)?.Fill(MatchManagerType.FACup);

    public override void OnOpen(object? parameter)
    {
        Win_HighlightBanner.ShowBanner("", BannerPosition.Bottom);
        btnBack.onClick.Add(Close);
        // The back key goes through the button, so it also runs the handler that the fill step
        // adds later.
        this.PressOnBackKey(btnBack);
    }

    public Win_ChooseLeague Fill(MatchManagerType type)
    {
        // Any type other than these two leaves the list unfilled.
        if (type == MatchManagerType.League) Fill(CareerKind.General);
        if (type == MatchManagerType.FACup) CupUpdater();
        return this;
    }

    public Win_ChooseLeague FillSimpleLeague() => Fill(CareerKind.Simple);
    public Win_ChooseLeague FillMasterLeague() => Fill(CareerKind.Master);

    public static void ShowArchiveTip(Action nextAction) => WindowSteps.AskToLose("archive_tip", nextAction);

    /// <summary>Offers the careers that are not begun, those of the user's country first.</summary>
    internal Win_ChooseLeague Fill(CareerKind careers)
    {
        kind.SetString(careers.Title);
        heading.SetString("choose_league");
        Get<MasterLeagueThemeHelper>()!.SetTheme(careers == CareerKind.Master);
        var all = careers.Loader.All;
        var offered = all.CutInLine(all.Count, static career => career.Nation == PlayerSetting.Nationality);
        // A user team id above 0 marks a career as begun, and such a career is resumed from the
        // saved ones instead.
        offered.RemoveAll(static career => career.UserTeamId > 0);
        ShowList(offered, (row, career) =>
            row.Show(StringLoader.Instance.GetString(career.Name), career.Appearance.flag, "league", () => UpdateTeamList(career, row)));
        // Joins the Close added in OnOpen: going back leaves this window and opens the saved
        // careers.
        btnBack.onClick.Add(careers.OpenSaved);
        btnContinue.onClick.Add(ChooseClub);
        btnCreateNewCup.onClick.Add(() => ShowArchiveTip(ChooseClub));
        return this;
    }

    private void CupUpdater()
    {
        EventLog.LogEventOnce("enter_view", "view", "choose_Cup");
        kind.SetString("cups");
        heading.SetString("choose_cup");
        var offered = FACupManager.Instance.singleCupModeRules.FindAll(static rules => !FACupManager.Instance.IsActivityCup(rules));
        ShowList(offered, (row, rules) =>
        {
            var ornament = rules.drawRules == CupRules.KnockoutDrawRules.WorldCup ? "worldCup" : "cup";
            row.Show(CompetitionLook.TextOf(rules.name), rules.icon, ornament, () => UpdateTeamList(rules, row));
        });
        btnBack.onClick.Add(static () => CupWindows.OpenSaved(isActivityCup: false));
        // The field is read at the press, so the cup chosen last counts. With nothing offered the
        // button is not interactable, which keeps the null out.
        btnContinue.onClick.Add(() => Win_EventEntryMenu.CheckCreateNewCup(cupSelected!, onCreated: null));
    }

    /// <summary>Lists the choices and takes the first.</summary>
    private void ShowList<T>(List<T> offered, Action<CompetitionRow, T> show)
    {
        ListRows.Fill<CompetitionRow, T>(leagueList, offered, (row, one) =>
        {
            show(row, one);
            row.toggle.SettleBy(btnContinue);
        });
        nothingLeft.SetActive(offered.Count == 0);
        btnContinue.interactable = offered.Count > 0;
        // Has to come after the rows are bound, because the choice is stored by the callback
        // handed to each row.
        if (offered.Count > 0) leagueList.Children[0].Get<Toggle>()!.isOn = true;
    }

    private void UpdateTeamList(CupRules cup, CompetitionRow chosen)
    {
        cupSelected = cup;
        rulesRoot.Show(cup);
        btnContinue.toLeft = chosen.toggle;
    }

    private void UpdateTeamList(RegionalLeague career, CompetitionRow chosen)
    {
        // Comes before the levels are read, the same order that SavedCompetition.Of keeps.
        career.CheckInitialize();
        // the top level stands at the top
        var levels = career.GetFixtureListDatas().AsEnumerable().Reverse().ToList();
        regionLeagueRoot.SetActive(levels.Count > 1);
        simpleLeagueList.Owner.SetActive(levels.Count == 1);
        // an arrow back to the list must not choose another career
        btnContinue.toLeft = chosen.toggle;
        // A single level gets no row that could choose it, so it is stored here while its facts
        // are shown.
        if (levels.Count == 1) simpleLeagueList.Show(FixtureListData = levels[0], isOpen: true);
        else ShowLevels(career, levels, chosen);
    }

    /// <summary>The highest level that is open is chosen at first.</summary>
    private void ShowLevels(RegionalLeague career, List<FixtureListData> levels, CompetitionRow chosen)
    {
        ListRows.Fill<LevelRow, FixtureListData>(regionLeagueList, levels, (row, level) =>
        {
            // Locked levels are listed too, but LevelRow makes their toggles not interactable.
            row.Show(level, career.CheckLeagueQualification(level.Name), () => FixtureListData = level);
            row.toggle.toLeft = chosen.toggle;
            row.toggle.SettleBy(btnContinue);
        });
        // Levels run from the top down, so the first open one is the highest: with three levels
        // and only the lowest open, the index is 2. At least one level must be open, as the index
        // picks the row directly.
        var first = regionLeagueList.Children[levels.FindIndex(level => career.CheckLeagueQualification(level.Name))].Get<Toggle>()!;
        // LevelRow.Show has quietly switched the toggle off, so this counts as a change even when
        // rows are filled again for another career, and it replaces the previous career's level in
        // FixtureListData.
        first.isOn = true;
        chosen.toggle.toRight = first;
    }

    private void ChooseClub()
    {
        // Both windows get the level's calendar as their parameter; the master league one casts it
        // without a check.
        var window = FixtureListData!.seasonInfo.IsMasterLeague ? WindowID.Win_ChooseMasterLeagueClub : WindowID.Win_Choose_LeagueClub;
        ViewManager.Instance.OpenWindow(window, parameter: FixtureListData);
    }
}
