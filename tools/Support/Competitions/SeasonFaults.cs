namespace Support.Competitions;

/// <summary>Checks a career whose season is played to its end and not yet changed.</summary>
public static class SeasonFaults
{
    public static List<string> Of(RegionalLeague career)
    {
        var level = career.Calendar();
        return [.. OfLevels(career), .. OfLeague(level.league), .. level.fACups.SelectMany(OfCup), .. OfDays(level), .. OfPlayers(career)];
    }

    private static IEnumerable<string> OfLevels(RegionalLeague career)
    {
        var levels = career.GetFixtureListDatas();
        var places = levels.SelectMany(static level => level.league.Teams).ToList();
        foreach (var club in career.LeagueProtos.SelectMany(static level => level.teams))
            if (places.Count(id => id == club) is not 1 and var count) yield return $"club {club} is in {count} levels";
        foreach (var level in levels)
        {
            if (level.league.Teams.Count != level.league.leagueProto.capacity) yield return $"{level.Name} has {level.league.Teams.Count} clubs";
            if (level == career.Calendar()) continue;
            var matches = level.league.Matchs.Concat(level.fACups.SelectMany(static cup => cup.Matchs));
            if (level.Schedules.Count > 0 || matches.Any(static match => match.isFinished)) yield return $"{level.Name} is played without the user";
        }
    }

    private static IEnumerable<string> OfLeague(League league)
    {
        var played = league.Matchs.FindAll(static match => match.isFinished);
        var meetings = played.ToLookup(static match => (match.homeId, match.awayId));
        foreach (var row in league.Rank)
        {
            foreach (var guest in league.Teams.Where(guest => guest != row.teamId && meetings[(row.teamId, guest)].Count() != 1))
                yield return $"{row.teamId} hosts {guest} {meetings[(row.teamId, guest)].Count()} times";
            var scores = played.Where(match => match.homeId == row.teamId).Select(static match => (For: match.homeScore, Against: match.awayScore))
                .Concat(played.Where(match => match.awayId == row.teamId).Select(static match => (For: match.awayScore, Against: match.homeScore))).ToList();
            var points = scores.Sum(static score => score.For > score.Against ? 3 : score.For == score.Against ? 1 : 0);
            var counted = (points, scores.Sum(static score => score.For), scores.Sum(static score => score.Against), scores.Count);
            if (counted != (row.score, row.goal, row.conceded, row.win + row.draw + row.lose)) yield return $"the row of {row.teamId} doesn't add up";
        }
        if (league.Rank.Zip(league.Rank.Skip(1)).Any(static rows => rows.First < rows.Second)) yield return "the table is out of order";
    }

    private static IEnumerable<string> OfCup(FACup cup)
    {
        var name = cup.CupProto.type;
        var career = cup.RegionalLeague!;
        if (career.Calendar().CheckCupQualification(cup, career.UserTeam!) != (cup.UserTeamData != null)) yield return $"{name} has the wrong entrants";
        if (cup.UserTeamData == null)
        {
            if (cup.Matchs.Exists(static match => match.isFinished)) yield return $"{name} is played without the user";
            yield break;
        }
        if (cup.Round != cup.MaxRound || cup.Matchs.Exists(static match => !match.isFinished)) yield return $"{name} stands in round {cup.Round}";
        else if (Unbeaten(cup) is not [var champion] || champion != cup.GetChampionTeam()) yield return $"{name} has not one champion";
        foreach (var round in cup.Matchs.GroupBy(static match => match.round))
            if (round.SelectMany(Sides).Distinct().Count() != 2 * round.Count()) yield return $"a team plays twice in round {round.Key} of {name}";
    }

    /// <summary>The teams of the knock-out stage that lost no tie.</summary>
    private static List<TeamsData> Unbeaten(FACup cup)
    {
        var ties = cup.KnockoutMatchs.FindAll(static match => match.HasPenalties);
        var beaten = ties.SelectMany(static tie => Sides(tie).Where(team => team != tie.GetWinner() || tie.HomeScoreOfTwoMatchs == tie.AwayScoreOfTwoMatchs));
        return [.. ties.SelectMany(Sides).Except(beaten)];
    }

    private static IEnumerable<string> OfDays(FixtureListData level)
    {
        var fixtures = level.league.Matchs.Concat(level.fACups.SelectMany(static cup => cup.Matchs)).Where(static match => match.UserTeam != null);
        foreach (var day in fixtures.GroupBy(match => level.GetMatchSchedule(match)?.Date.Date))
            if (day.Key == null || day.Count() > 1) yield return $"{day.Count()} of the user's fixtures are on {day.Key?.ToString("d") ?? "no day"}";
    }

    private static IEnumerable<string> OfPlayers(RegionalLeague career) => career.archive.Teamdatabase.Database.Values
        .SelectMany(static team => team.Players)
        .CountBy(static player => player)
        .Where(static teams => teams.Value > 1)
        .Select(static teams => $"player {teams.Key} is in {teams.Value} teams");

    private static TeamsData[] Sides(CupMatchBase match) => [match.homeTeam, match.awayTeam];
}
