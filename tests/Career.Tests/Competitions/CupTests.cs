/*
 * Plays the shipped national cups from the first round to the title or the exit, and checks what
 * remains of them after a restart. Most tests begin a cup, whistle it on round by round with the
 * user's result, and compare round, honour and archives. Restarting the game drops what is in
 * memory, so a cup must be fetched from the catalogue again afterwards. Every test has a saved
 * game of its own, which Dispose ends.
 */
namespace Career.Tests.Competitions;

public sealed class CupTests : IDisposable
{
    /// <summary>
    /// The user's goals come first, whether he plays at home or away.
    /// </summary>
    private static readonly (int, int) Win = (2, 0), Defeat = (0, 3);

    /// <summary>
    /// The test runner makes a new instance of the class for each test, so no cup or title is
    /// carried over.
    /// </summary>
    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    private static FACupManager Catalogue => FACupManager.Instance;

    private static IEnumerable<FACupGroupsData> Editions =>
        Catalogue.singleCupModeRules.Select(static rules => rules.type).Append("worldCup_W").SelectMany(static type => Catalogue.GetProtoByType(type)!);

    /// <summary>
    /// A new list, not a view: taken before a cup begins, it can be compared with the edition
    /// afterwards.
    /// </summary>
    private static List<int> Listed(FACupGroupsData edition) => [.. edition.groups.SelectMany(static group => group)];

    /// <summary>
    /// The limit of MaxRound lets a cup that doesn't end fail at the assert instead of looping for
    /// ever.
    /// </summary>
    private static FACup PlayOut(FACup cup, (int, int) score)
    {
        for (var round = 0; round < cup.MaxRound && !cup.IsFinish(); round++) cup.PlayRound(score);
        Assert.True(cup.IsFinish());
        return cup;
    }

    [Fact]
    public void Every_edition_can_be_won_and_left_early_also_by_a_team_put_in_for_another()
    {
        foreach (var edition in Editions)
        {
            var before = Listed(edition);
            // The first team that the edition doesn't list, so it has to take another's place.
            var guest = TeamDataManager.AllProtos.First(team => team.id > 10_000 && !before.Contains(team.id)).id;
            var won = PlayOut(Cups.Begin(edition, guest), Win);
            // Three group rounds and four knockout rounds, and the user plays in all seven.
            Assert.Equal((7, CupHonor.CHAMPION, guest), (won.Round, won.UserHonor(), won.GetChampionTeam().id));
            Assert.Equal(7, won.Matchs.Count(static match => match.UserTeam != null));
            // Sixteen teams need 8 + 4 + 2 + 1 = 15 matches, and one more where third place is
            // played for.
            Assert.Equal(edition.rules.HasThirdPlace ? 16 : 15, won.KnockoutMatchs.Count);
            Assert.Equal(16, won.GetMatchByRound(4).SelectMany(static match => new[] { match.homeId, match.awayId }).Distinct().Count());
            Assert.Single(HonorArchive.GetHonorsByType(edition.type)!);

            // A listed team that loses its three group matches is out. The cup then stands at
            // round 4, the first knockout round, which goes on without him.
            var left = PlayOut(Cups.Begin(edition, before[5]), Defeat);
            Assert.Equal((4, CupHonor.OTHER), (left.Round, left.UserHonor()));
            // The swap belongs to the cup. The edition is shared by all cups begun from it and
            // must keep its own teams.
            Assert.Equal(before, Listed(edition));
        }
        game.Restart();
        // Finished cups leave no archive behind, whether won or lost.
        Assert.Empty(LocalArchivesManager.AllNationalLocalArchives);
    }

    [Theory]
    [InlineData("worldCup", "WWWL", CupHonor.OTHER)]
    [InlineData("worldCup", "WWWWL", CupHonor.EIGHTHFINALS)]
    [InlineData("worldCup", "WWWWWLL", CupHonor.QUARTERFINAL)]
    [InlineData("worldCup", "WWWWWLW", CupHonor.THIRD_PLACE)]
    [InlineData("worldCup", "WWWWWWL", CupHonor.SECOND_PLACE)]
    [InlineData("Europe_Nations", "WWWWWL", CupHonor.QUARTERFINAL)]
    public void Only_the_final_gives_a_title(string type, string results, CupHonor honor)
    {
        // The honour names the last knockout round that the user won: WWWWL falls in the
        // quarter-final and gives EIGHTHFINALS. A lost semi-final gives QUARTERFINAL, at once in
        // Europe_Nations and after a lost match for third place in the world cup.
        var cup = Cups.Begin(type);
        foreach (var result in results)
        {
            // Checked before each result, so a cup that ends too early fails here and one that
            // ends too late fails after the loop.
            Assert.False(cup.IsFinish());
            cup.PlayRound(result == 'W' ? Win : Defeat);
        }
        Assert.Equal((true, honor), (cup.IsFinish(), cup.UserHonor()));
        Assert.Null(HonorArchive.GetHonorsByType(type));
    }

    [Fact]
    public void A_second_cup_of_an_edition_is_won_although_the_game_is_closed_after_every_step()
    {
        var edition = Catalogue.GetProtoByType("worldCup")![0];
        // Teams that the rules allow but the edition doesn't list.
        var guests = edition.rules.teams.Except(Listed(edition)).ToList();
        var cup = Cups.Begin(edition, guests[0]);
        // drawn anew, the cup keeps the first guest and forgets that he was swapped in
        cup.CreateNewCup();
        // The last guest takes over as the user's team, and the title at the end must be his.
        cup.ArrangeUserTeam(guests[^1]);
        // This is where the cup is found again after a restart.
        Catalogue.LastPlayedCup = cup;
        // Six rounds are played here; the seventh follows the loop, because it ends the cup.
        for (var round = 1; round < 7; round++)
        {
            cup.Whistle(Win);
            game.Restart();
            // The old object belongs to the closed game, so playing on with it would change
            // nothing that is saved.
            cup = Catalogue.LastPlayedCup!;
            Assert.Equal((round + 1, round), (cup.Round, cup.Matchs.Count(static match => match is { isFinished: true, UserTeam: not null })));
            var state = CareerState.Of(cup);
            // The first restart shows that the round was saved, this second one that loading and
            // saving again loses nothing.
            game.Restart();
            cup = Catalogue.LastPlayedCup!;
            Assert.Equal(state, CareerState.Of(cup));
        }
        cup.Whistle(Win);
        game.Restart();
        // The second restart makes sure that the finished cup doesn't come back from a file.
        game.Restart();
        Assert.Null(Catalogue.LastPlayedCup);
        Assert.Empty(Catalogue.singleCupMode);
        Assert.Equal(guests[^1], Assert.Single(HonorArchive.GetHonorsByType("worldCup")!).Team);
    }

    [Fact]
    public void A_deleted_cup_is_gone_and_one_without_an_edition_keeps_its_file()
    {
        var (deleted, kept, unknown) = (Cups.Begin(wins: 1), Cups.Begin(wins: 4), Cups.Begin());
        // A shoot-out in the last match has to survive in the compared state too.
        kept.Matchs[^1].ShootOut = (5, 4);
        var state = CareerState.Of(kept);
        // No edition has this number, so the cup can't be rebuilt when the game starts.
        unknown.archive.CupId = 1066;
        Catalogue.LastPlayedCup = deleted;
        // Saved first, so that deleting has to remove a file and not just an entry in memory.
        game.Save();
        Catalogue.DeleteFACup(deleted);
        game.Restart();
        game.Restart();
        Assert.Null(Catalogue.LastPlayedCup);
        Assert.Equal(state, CareerState.Of(Assert.Single(Catalogue.singleCupMode)));
        // The two keys left are those of the kept and the unknown cup. The latter is missing from
        // the list of cups, yet its file isn't thrown away.
        Assert.Equal(["worldCup_", "worldCup__"], LocalArchivesManager.NationalArchives.Keys);
    }

    [Theory]
    [InlineData("worldCup", "Spain")]
    [InlineData("worldCup_W", "Spain_W")]
    public void A_world_cup_offers_the_users_nation_first_though_his_city_is_unknown(string type, string first)
    {
        // Just a country, without the city and the numbers that may follow it.
        EasySave.SetString("CityInfo", "Spain");
        PlayerSetting.RequestCityInfo();
        Assert.Equal(first, TeamDataManager.GetProto(Cups.Begin(type).GetAllOptionalTeams()[0])!.Nation);
    }

    [Theory]
    [InlineData("worldCup")]
    [InlineData("Europe_Nations")]
    public void The_host_makes_room_for_nobody(string type)
    {
        var edition = Catalogue.GetProtoByType(type)![0];
        // The host is the first team of the first group.
        var host = TeamDataManager.GetProto(edition[0][0])!;
        Assert.Equal([host.Nation], edition.Host!);
        // Teams of the host's own continent, so the host would be a natural one to give way.
        var neighbours = edition.rules.teams.Where(team => TeamDataManager.GetProto(team)!.classification == host.classification);
        var cup = Cups.Begin(edition, neighbours.Except(Listed(edition)).First());
        Assert.True(cup.ContainsTeam(host.id));
        // One listed team has gone, and the line above shows that it isn't the host.
        Assert.Equal(Listed(edition).Count - 1, Listed(edition).Count(cup.ContainsTeam));
    }

    [Fact]
    public void The_world_cup_has_a_fixed_bracket_and_grows_harder()
    {
        EasySave.SetInt("CommonDifficulty", 2);
        // Three wins finish the groups, so the tables are final and the knockout pairs are known.
        var cup = Cups.Begin(wins: 3);
        // Names every team by group and place, as in B2. Group winners and runners-up of the same
        // group end up in different halves of the bracket.
        var places = cup.GroupStatistics.SelectMany(static (table, group) => table.Select((row, place) => (row.teamId, $"{(char)('A' + group)}{place + 1}")));
        var names = places.ToDictionary();
        var pairs = cup.KnockoutMatchs.Select(match => names[match.homeId] + names[match.awayId]);
        Assert.Equal("A1B2 C1D2 E1F2 G1H2 B1A2 D1C2 F1E2 H1G2", string.Join(' ', pairs));
        // One above the chosen 2, after three won rounds.
        Assert.Equal(3, cup.Difficulty());
        Assert.Equal([Text("cup_round0"), Text("cup_round3")], [cup.RoundName(-1), cup.RoundName(7)]);
        // Simulated matches count as well: every goal in the cup must belong to a scorer in the
        // ranking.
        Assert.Equal(cup.Matchs.Sum(static match => match.homeScore + match.awayScore), cup.GoalRank.Sum(static scorer => scorer.value));

        static string Text(string id) => StringLoader.Instance.GetString(id);
    }
}
