namespace HV;

/// <summary>The ways into the windows of a cup.</summary>
internal static class CupWindows
{
    private static ViewManager Views => ViewManager.Instance;

    /// <summary>Makes a standalone cup of an edition and lets the user pick his team.</summary>
    public static void Create(string type, FACupGroupsData edition)
    {
        var cup = FACupManager.Instance.CreateWithSingleCupMode(type);
        cup.CupProto = edition;
        cup.CreateNewCup();
        Views.OpenWindow(WindowID.Win_Choose_LeagueClub, parameter: cup);
    }

    /// <summary>Puts the user's team into a new cup and shows the groups.</summary>
    public static void Draw(FACup cup, int team)
    {
        cup.ArrangeUserTeam(team);
        Views.OpenWindow(WindowID.Win_CupGroup, parameter: cup);
    }

    /// <summary>The groups or the bracket, whichever belongs to a round; null for knock-out rounds without a bracket.</summary>
    public static WindowBase? OpenStandings(FACup cup, int round, bool afterMatch)
    {
        if (!cup.CupStage(round)) return OpenGroups(cup)?.Fill(afterMatch);
        if (cup.CupProto.rules.drawRules != CupRules.KnockoutDrawRules.WorldCup) return null;
        return Views.OpenWindow<CupFixtures>(WindowID.Win_Cup_Fixtures, parameter: cup)?.Fill(afterMatch);
    }

    public static Win_GroupStageInfo? OpenGroups(FACup cup) => Views.OpenWindow<Win_GroupStageInfo>(WindowID.Win_GroupStageInfo, parameter: cup);

    /// <summary>The hub of a knock-out round, with a way to the main menu.</summary>
    public static void OpenHub(FACup cup)
    {
        if (Views.OpenWindow<Win_EventEntryMenu>(WindowID.Win_EventEntryMenu, parameter: cup) is { } hub) hub.ShowHomeBtn(() => WindowSteps.AskToLeave(hub));
    }

    public static void OpenSaved(bool isActivityCup) => Views.OpenWindow<Win_Archives>(WindowID.Win_Archives)?.FillCup(isActivityCup);

    /// <summary>The standalone cups that the user can go on with: the women's cups, or all others.</summary>
    public static IEnumerable<FACup> Saved(bool isActivityCup) => FACupManager.Instance.singleCupMode
        .Where(cup => cup.UserTeamData != null && !cup.IsFinish() && FACupManager.Instance.IsActivityCup(cup) == isActivityCup);
}
