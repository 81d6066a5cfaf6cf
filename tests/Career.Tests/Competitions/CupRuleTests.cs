/*
 * Tries cup rules on small made-up editions and breaks shipped tables on purpose. The tests ask
 * for the step of each round, play a cup of two-legged ties, draw knockout pairs from group
 * tables, rank level teams, and start the game with one faulty line in a table. They share one
 * running game, so a test that spoils its data has to restart it before it ends.
 */
using Srv;
using static HV.CupRules;
using static Support.Competitions.SmallEdition;

namespace Career.Tests.Competitions;

/// <summary>Rules that no shipped cup uses, tried with small tables.</summary>
public sealed class CupRuleTests(SavedGame game) : IClassFixture<SavedGame>
{
    /// <param name="rounds">The step of each round; a first leg has a mark.</param>
    [Theory]
    [InlineData(8, 4, "oneMatch", "oneMatch", 0, 0, "-1 -1 -1 1 2 3 4")]
    [InlineData(1, 8, "", "double", 0, 0, "1' 1 2' 2 3' 3")]
    [InlineData(1, 16, "2:oneMatch|5:double", "oneMatch", 6, 2, "1' 1 2' 2 3' 3 4")]
    [InlineData(1, 16, "1:oneMatch|2:double", "oneMatch", 3, 0, "1 2 3' 3 4")]
    [InlineData(1, 16, "1:oneMatch|2:double", "oneMatch", 0, 0, "1 2' 2 4")]
    public void The_formats_of_the_steps_count_back_from_the_final(int groups, int size, string steps, string final, int target, int skipped, string rounds)
    {
        // With 8 groups of 4, three group rounds come first and report step -1. The 16 teams that
        // go on then need steps 1 to 4.
        var edition = Edition(groups, size, steps, final, target);
        // The first out value tells whether the round ends its step. It is false for the first of
        // two legs, which gets the mark, so a double step shows as 1' 1.
        var found = Enumerable.Range(1, edition.MaxRound).Select(round => edition.GetKnockoutStepByRound(round, out var last, out _) + (last ? "" : "'"));
        Assert.Equal((rounds, skipped), (string.Join(' ', found), edition.SkipedKnockoutRound));
    }

    [Fact]
    public void Two_legs_count_together_up_to_the_final_and_the_match_for_third_place()
    {
        // Four teams make two semi-finals, a final and a match for third place, all over two legs:
        // 4 + 2 + 2 = 8 matches.
        var cup = Begin(Edition(1, 4, "double", final: "double", extras: "third"));
        // Scores are given with the user's goals first. He loses this leg 0:1 and wins the next
        // 1:0, which leaves the tie level in total and in away goals.
        var first = cup.PlayRound((0, 1));
        Assert.Equal((false, false), (first.HasPenalties, cup.IsFinish()));
        // The return leg points back to the first one and is the one that may go to penalties.
        var second = cup.PlayRound((1, 0));
        Assert.Equal((first, true, true), (second.FirstLeg, second.HasPenalties, second.CheckAwayGoal));
        // level after both legs: the guest of the second goes on
        Assert.Same(cup.Matchs[4], cup.PlayRound((3, 0)));
        // The user loses this leg but wins the final 3:1 over both, so a title hangs on the sum
        // and not on the last match.
        cup.PlayRound((0, 1));
        Assert.Equal((8, CupHonor.CHAMPION, cup.UserTeamData), (cup.Matchs.Count, cup.UserHonor(), cup.GetChampionTeam()));
        // The beaten semi-finalist can't be in the final, so finding him in the last match shows
        // that it is the one for third place.
        Assert.Contains(second.Opponent, new[] { cup.Matchs[^1].homeTeam, cup.Matchs[^1].awayTeam });
    }

    [Fact]
    public void The_draws_pair_winners_with_runners_up()
    {
        // Two continents with eight nations each are cut into eight tables of two. Tables A to D
        // hold the first continent and E to H the second, which gives the draw enough partners to
        // keep continents apart.
        var store = TeamDataManager.CommonTeamMatnager;
        var continents = Nations.GroupBy(static team => team.classification).OrderByDescending(static teams => teams.Count()).Take(2);
        var tables = continents.SelectMany(static teams => teams.Take(8)).Select(team => store.Team(team.id)).Chunk(2).Select(Enumerable.ToList).ToList();
        var asian = KnockoutDraw.AfterGroups(Edition(8, 2, "", draw: "AsianChampionsCup").rules, tables, [], new Rng(1));
        Assert.Equal("A1 C2 B1 D2 C1 A2 D1 B2 F1 H2 G1 E2 E1 G2 H1 F2", string.Join(' ', asian.Select(Place)));
        // This draw depends on chance, so its rules are checked for twenty seeds instead of one
        // fixed order.
        for (var seed = 0; seed < 20; seed++)
        {
            // With "apart" a runner-up from A to D has to meet a winner from E to H, and the other
            // way round.
            var drawn = KnockoutDraw.AfterGroups(Edition(8, 2, "", draw: "AmericanCup", extras: "apart").rules, tables, [], new Rng(seed));
            Assert.Equal(16, drawn.Distinct().Count());
            Assert.All(drawn.Chunk(2), pair => Assert.Equal(('2', '1'), (Place(pair[0])[1], Place(pair[1])[1])));
            Assert.All(drawn.Chunk(2), pair => Assert.NotEqual(pair[0].classification, pair[1].classification));
        }

        // Names a team by table and place, such as C2. In a foreign table IndexOf gives -1 and so
        // place 0, which the condition drops; Single then also proves that the team stands in just
        // one table.
        string Place(TeamsData team) => tables.Select((table, i) => $"{(char)('A' + i)}{table.IndexOf(team) + 1}").Single(static place => place[1] != '0');
    }

    /// <summary>A and B have six points, C and D three. A has beaten B and D has beaten C, who both have the better goals.</summary>
    [Theory]
    [InlineData("Point", "ABCD")]
    [InlineData("GD,Relationship", "BACD")]
    [InlineData("Point,Relationship,GD", "ABDC")]
    [InlineData("GoalBetweenSamePlaces", "ABDC")]
    [InlineData("AG,GD", "ABDC")]
    public void Level_teams_are_parted_by_the_conditions_in_turn(string conditions, string order)
    {
        // The goal differences are B +6, C +1, A -3 and D -4. GD still expects BACD and not BCAD,
        // so points come first even where the conditions don't name them.
        var cup = new SmallCup(MatchManagerType.FACup);
        cup.Matchs.Clear();
        // Two letters for home and away, then their goals: CA50 is a 5:0 of C against A. Every
        // goal count must be a single digit.
        foreach (var match in "AB10 CA50 DA01 BC30 BD40 CD01".Split(' '))
            cup.Add(new MatchData { HomeId = Id(match[0]), AwayId = Id(match[1]), HomeScore = match[2] - '0', AwayScore = match[3] - '0', IsFinished = true });
        // The rows start as ABCD, and the case with Point alone expects teams that stay level to
        // keep that order.
        List<PointRaceStatistics> rows = [.. "ABCD".Select(static team => new PointRaceStatistics(Id(team)))];
        rows.ForEach(row => cup.Matchs.ForEach(row.Accumulation));
        // The last argument fetches the matches among the level teams alone. For A and B that is
        // AB10, for C and D it is CD01, which puts D before C.
        PointRaceStatisticsHelper.CalculateRank(
            conditions.Split(',').Select(Enum.Parse<RankSortCondition>), rows,
            teams => cup.Matchs.FindAll(match => teams.Contains(match.homeId) && teams.Contains(match.awayId)));
        Assert.Equal(order.Select(Id), rows.Select(static row => row.teamId));

        // The letters stand for consecutive ids from the user's team on, so A is the user.
        static int Id(char team) => SmallCup.User + team - 'A';
    }

    [Theory]
    [InlineData("WorldCupGroups.csv", 2, "Ostrel Bay", "Nobody", "unknown team 'Nobody'")]
    [InlineData("WorldCupGroups.csv", 2, ",England_Cup,\"", ",Lost,\"", "unknown rules 'Lost'")]
    [InlineData("CupRulesConfig.csv", 18, "TopTwo,,trophy_Europe", "TopTwoAndBestOfThird,,trophy_Europe", "16 best thirds")]
    [InlineData("CupMode.csv", 2, "Europe_Nations", "Lost", "unknown cup 'Lost'")]
    [InlineData("League_new.csv", 2, ",18,England", ",19,England", "lost team capacity:19")]
    [InlineData("League_new.csv", 2, "England_Cup,-1", "Lost,-1", "'Lost' has no edition")]
    [InlineData("MasterLeague/League_variant.csv", 3, ",14,3", ",15,3", "lost team capacity:15")]
    [InlineData("ClubMode/RegionalLeague.csv", 1, "England_A", "England_B", "'England_B' has no row")]
    [InlineData("ClubMode/Fixtures/Spain_A.csv", 2, ",league,", ",Lost,", "unknown competition 'Lost'")]
    [InlineData("MasterLeague/Fixtures/Spain_C.csv", 2, ",league,", ",Spain_Cup,", "no rounds")]
    public void A_faulty_table_stops_the_start_with_file_and_row(string file, int row, string sound, string faulty, string what)
    {
        var path = "Assets/GameData/excels/gamedata/" + file;
        var text = Assets.Load<string>(path)!;
        // Replace leaves the text as it is when the sound part isn't found. The start then
        // succeeds, fault stays null and IsType fails, so a case that no longer fits its table is
        // noticed.
        Assets.Provide(path, _ => text.Replace(sound, faulty));
        var fault = Record.Exception(GameData.Init);
        // Comes before the asserts, since a failing one would otherwise leave the broken start to
        // the next test of the class.
        game.Restart();
        Assert.Contains($"{file}, row {row}: ", Assert.IsType<InvalidDataException>(fault).Message);
        Assert.Contains(what, fault.Message);
    }
}
