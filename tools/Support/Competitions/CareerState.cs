namespace Support.Competitions;

/// <summary>All that the user can see of a competition or a career, as a text to compare.</summary>
public static class CareerState
{
    public static string Of(FACup cup) => Of(cup, cup.GroupStatistics.SelectMany(static table => table), cup.GoalRank);

    public static string Of(RegionalLeague career)
    {
        var level = career.Calendar();
        var today = level.GetCurrentDayMatch();
        return string.Join('\n', [
            $"{career.UserTeamId} {level.Name} {career.SeasonYear} {career.CurrentDate:s} {today?.MatchManager.GlobalId} {today?.Id}",
            $"{career.FinancialArchive?.Coin} {string.Join(' ', career.UserTeam!.Players.Select(static player => (player.id, player.currentStamina)))}",
            string.Join(' ', level.Schedules.Select(static day => (int)day.scheduleType)),
            .. career.GetFixtureListDatas().Select(static other => string.Join(' ', other.league.Teams)),
            Of(level.league, level.league.Rank, level.league.GoalRank),
            .. level.fACups.Select(Of),
        ]);
    }

    private static string Of(IMatchManager competition, IEnumerable<PointRaceStatistics> table, List<HVKeyValuePair<ClubPlayer, int>> scorers)
    {
        var results = competition.Matchs.Select(static match =>
            (match.homeId, match.awayId, match.HomeScoreOfTwoMatchs, match.awayScore, match.shootOut, match.isFinished));
        var rows = table.Select(static row => (row.teamId, row.Standing));
        var goals = scorers.Select(static scorer => (scorer.key.id, scorer.value));
        return $"{competition.UserTeamData?.id} {competition.Round} {string.Concat(results)} {string.Concat(rows)} {string.Concat(goals)}";
    }
}
