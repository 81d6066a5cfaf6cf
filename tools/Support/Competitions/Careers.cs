namespace Support.Competitions;

/// <summary>Begins and plays careers of the real game, every match simulated. Opens no window. The game's tables must be loaded.</summary>
public static class Careers
{
    /// <summary>A new club career, in place of whatever that save held.</summary>
    /// <param name="career">Counted from 0.</param>
    /// <param name="matches">So many of the user's fixtures are over; today's is the next one.</param>
    public static RegionalLeague Club(int career = 0, int matches = 0) => Begin(RegionalLeagueManager.Instance.SimpleLeagueLoader.All[career], matches);

    /// <summary>A new master league with a club of the lowest level.</summary>
    public static RegionalLeague Master(int career = 0, int matches = 0) => Begin(RegionalLeagueManager.Instance.MasterLeagueLoader.All[career], matches);

    /// <summary>The calendar of the user's level.</summary>
    public static FixtureListData Calendar(this RegionalLeague career) => career.GetCurrentFixtureList()!;

    public static CupMatchBase Today(this RegionalLeague career) => career.Calendar().GetCurrentDayMatch()!;

    /// <summary>Today's match up to its final whistle.</summary>
    /// <param name="score">The user's goals and his opponent's; simulated without.</param>
    public static CupMatchBase Whistle(this RegionalLeague career, (int User, int Opponent)? score = null)
    {
        var match = career.Today();
        if (score is { } given) match.OnMatchFakeFinish(match.Ending(given));
        else career.OnMatchFinish(match.Simulated());
        return match;
    }

    /// <summary>Plays today's match and leaves it. The day stays.</summary>
    public static MatchExit PlayToday(this RegionalLeague career, (int User, int Opponent)? score = null) => career.FinishMatchDay(career.Whistle(score));

    /// <summary>Goes on to the next fixture; false when the season has none left.</summary>
    public static bool NextDay(this RegionalLeague career) => career.Calendar().AdvanceWithinSeason() != null;

    /// <summary>Plays all that is left of the season, but doesn't end it.</summary>
    public static RegionalLeague PlaySeason(this RegionalLeague career, (int User, int Opponent)? score = null)
    {
        do
        {
            if (!career.Today().isFinished) career.PlayToday(score);
        }
        while (career.NextDay());
        return career;
    }

    /// <summary>Changes the season. A master league's pay day is up to the caller, before this.</summary>
    public static SeasonResult NextSeason(this RegionalLeague career) => career.ChangeSeason(career.Calendar(), show: null);

    private static RegionalLeague Begin(RegionalLeague career, int matches)
    {
        if (career.UserTeamId > 0) career.MarkDleteArchive();
        career.CheckInitialize();
        var lowest = career.LeagueProtos[^1];
        career.ChooseTeam(lowest.teams[0], lowest.name.OrgValue, needRest: true, giveUp: false);
        for (var played = 0; played < matches; played++)
        {
            career.PlayToday();
            if (!career.NextDay()) break;
        }
        return career;
    }
}
