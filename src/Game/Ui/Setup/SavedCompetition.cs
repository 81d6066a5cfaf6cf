namespace HV;

/// <summary>A career or a cup that the user can go on with.</summary>
/// <param name="RecordTime">Seconds from 1970 to the local time when he played it last; 0 when that is not known.</param>
/// <param name="Next">His next fixture.</param>
/// <param name="Enter">Opens it, unless a match of it was interrupted.</param>
internal sealed record SavedCompetition(
    EditableSpirit Logo, string Name, string Round, TeamsData Team, long RecordTime, CupMatchBase? Next, Action Enter, Action Delete)
{
    public static SavedCompetition Of(RegionalLeague career)
    {
        career.CheckInitialize();
        var level = career.GetCurrentFixtureList()!;
        return new(
            CompetitionLook.LogoOf(level.league), $"{level.league.Name} {career.SeasonYear}", level.league.RoundName(-1), career.UserTeam!, career.RecordTime,
            level.GetCurrentDayMatch(), () => Enter(level), () => Discard(career));

        static void Enter(FixtureListData level) => CompetitionFlow.TellLastBonus(level.seasonInfo, () =>
        {
            if (!CompetitionFlow.TellLastSeason(level.seasonInfo)) WindowSteps.EnterSeason(level);
        });
    }

    public static SavedCompetition Of(FACup cup) => new(
        cup.CupProto.rules.icon, cup.Name, cup.RoundName(-1), cup.UserTeamData!, cup.RecordTime,
        cup.GetNextMatch(), () => EnterCup(cup), () => FACupManager.Instance.DeleteFACup(cup));

    private static void Discard(RegionalLeague career)
    {
        career.MarkDleteArchive();
        RegionalLeagueManager.Instance.OnArchiveDelete(career);
    }

    private static void EnterCup(FACup cup)
    {
        if (cup.CupStage(-1)) CupWindows.OpenHub(cup);
        else if (CupWindows.OpenGroups(cup) is { } groups)
            groups.ShowHomeBtn().SetButtonAction(() => Win_EventEntryMenu.ContinueCup(cup), () => WindowSteps.AskToLeave(groups));
    }
}
