/*
 * Checks the order of a league table after one round and who qualifies for a cup by his final
 * place. Both tests take the league from the calendar of a club career.
 */
namespace Career.Tests.Competitions;

public sealed class LeagueTableTests(SavedGame game) : IClassFixture<SavedGame>
{
    /// <summary>The winners are level on points, and so are the losers; who hasn't played stands between them.</summary>
    [Fact]
    public void Level_teams_stand_by_goal_difference_then_by_goals()
    {
        Assert.NotNull(game);
        var league = Careers.Club().Calendar().league;
        var matches = league.GetMatchByRound(1);
        // Zip stops after four results, so the other matches of the round stay unplayed.
        foreach (var (match, (home, away)) in matches.Zip([(5, 4), (0, 2), (3, 1), (1, 0)]))
            (match.HomeScore, match.AwayScore, match.IsFinished) = (home, away, true);
        league.CalculateRank();
        var table = league.Rank.ConvertAll(static row => (row.teamId, row.score, row.goal, row.conceded));
        // The differences are +2, +2, +1 and +1; 3:1 beats 2:0 and 5:4 beats 1:0 by goals scored.
        Assert.Equal(
            [(matches[2].homeId, 3, 3, 1), (matches[1].awayId, 3, 2, 0), (matches[0].homeId, 3, 5, 4), (matches[3].homeId, 3, 1, 0)], table[..4]);
        Assert.Equal(
            [(matches[0].awayId, 0, 4, 5), (matches[3].awayId, 0, 0, 1), (matches[2].awayId, 0, 1, 3), (matches[1].homeId, 0, 0, 2)], table[^4..]);
    }

    [Fact]
    public void The_last_place_that_leads_to_a_cup_qualifies_and_the_next_one_does_not()
    {
        var league = Careers.Club().Calendar().league;
        var (cup, places) = league.leagueProto.Cups.First(static cup => cup.value > 0);
        // Places count from 0, so places - 1 is the last that qualifies. The second call must also
        // undo what the first one gave.
        Assert.Equal((true, false), (Qualifies(places - 1), Qualifies(places)));

        bool Qualifies(int place)
        {
            var row = league.Rank[league.UserRank()];
            league.Rank.Remove(row);
            league.Rank.Insert(place, row);
            league.OnFinishCurrentSeason();
            return league.UserTeamData!.CheckCupQualification(cup);
        }
    }
}
