/*
 * Follows friendlies from the choice of teams to their settlement, and checks how little they
 * leave behind. A played match goes through OnMatchFinish and then OnMatchExit, a simulated one
 * through FakeFinishMatch and the two fake counterparts. Other tests cover the easy first match,
 * whose state moves on as matches end, the random pairings after it and the order of the team
 * list. The user's country comes from a stored setting that has to be read in again after a
 * change.
 */
namespace Career.Tests.Competitions;

public sealed class FriendlyTests : IDisposable
{
    private const int England = 10_001, Club = 20_101;

    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    private static FriendlyMatchManager Friendlies => FriendlyMatchManager.Instance;

    /// <summary>
    /// Storing the text isn't enough: RequestCityInfo has to run before the new country counts.
    /// </summary>
    private static void LiveIn(string country)
    {
        EasySave.SetString("CityInfo", country + ",City,0,0");
        PlayerSetting.RequestCityInfo();
    }

    [Fact]
    public void A_played_friendly_leaves_only_new_forms_and_its_count()
    {
        Friendlies.CreateDefaultCup();
        // True sets the home side and false the away side; the user plays for the home team.
        Friendlies.ChangeTeams(Club, true);
        Friendlies.ChangeTeams(England, false);
        var match = Friendlies.GetNextMatch()!;
        Assert.Equal((Club, Club, England), (match.UserTeamId, match.homeTeam.id, match.awayTeam.id));

        var data = match.GetFakeMatchSettlementData() with { scores = [3, 1] };
        // Full exhaustion and a yellow card are what a competition would carry into the next
        // match.
        var tired = data.inGamePlayers![0][5];
        tired.ingameFatigues = 1;
        tired.clubPlayer.YellowCard = 1;
        match.OnMatchFinish(data);
        match.OnMatchExit(data);
        Assert.Equal((3, 1, true), (match.homeScore, match.awayScore, match.isFinished));
        // The card is wiped when the match is left, without waiting for a restart.
        Assert.Equal(0, tired.clubPlayer.YellowCard);
        // Noted after the exit, since the match gives the players new forms that have to survive
        // the restart.
        var forms = match.homeTeam.Players.ToDictionary(p => p.id, p => p.playerState);

        game.Restart();
        Assert.Equal(1, EasySave.GetInt("match_completed_count"));
        Assert.Empty(Friendlies.Matchs);
        var team = Friendlies.TeamDataManager.GetTeamDataById(Club)!;
        Assert.Equal(forms, team.Players.ToDictionary(p => p.id, p => p.playerState));
        // The exhausted player is among them, so a friendly costs no stamina.
        Assert.All(team.Players, p => Assert.Equal(0, p.staminaConsumption));
    }

    [Fact]
    public void A_simulated_friendly_is_settled_and_can_be_repeated()
    {
        Friendlies.CreateNewCup();
        var match = Friendlies.GetNextMatch()!;
        // Null stands for a match without a score so far, so all goals are simulated.
        match.FakeFinishMatch(1.2f, null);
        var data = match.GetFakeMatchSettlementData();
        match.OnMatchFakeFinish(data);
        match.OnMatchFakeExit(data);
        Assert.True(match.isFinished);
        // Every goal of the result needs a scorer.
        Assert.Equal(match.homeScore + match.awayScore, match.Goals.Values.Sum());
        Friendlies.ResetCurrentRound();
        Assert.Equal((0, 0, false), (match.homeScore, match.awayScore, match.isFinished));
    }

    [Theory]
    [InlineData("England")]
    [InlineData("Brazil")]
    [InlineData("Nowhere")]
    public void The_first_friendly_is_an_easy_one_against_a_neighbour_and_men_never_meet_women(string country)
    {
        LiveIn(country);
        EasySave.SetInt("CommonDifficulty", 3);
        // The first call sets up the easy match and the second finds it done, so asking changes
        // the state.
        Assert.True(Friendlies.CheckTeachingMatch());
        Assert.False(Friendlies.CheckTeachingMatch());
        // Easy in spite of the chosen difficulty 3.
        Assert.Equal(0, Friendlies.Difficulty());
        var match = Friendlies.GetNextMatch()!;
        // An unknown country falls back to England.
        Assert.Equal(country == "Nowhere" ? "England" : country, match.homeTeam.Nation);
        if (country != "Nowhere") Assert.Equal(match.homeTeam.classification, match.awayTeam.classification);
        // The list opens with the user's nation, followed by its 42 clubs: 1 + 42 = 43.
        if (country == "England")
            Assert.Equal([England, .. Friendlies.TeamDataManager.GetTeamsByNation("England", TeamType.Club).Select(t => t.id)], Friendlies.Teams.Take(43));

        match.IsFinished = true;
        // Repeating the finished easy match already brings the full difficulty back.
        Friendlies.ResetCurrentRound();
        Assert.Equal(7.5f, Friendlies.Difficulty());

        match.IsFinished = true;
        // Asking for the next match after a finished one ends the teaching.
        UserTeamArchives.GetNextMatch();
        Assert.False(Friendlies.InTeaching);

        // The pairs are drawn at random, so many draws are needed to meet a forbidden one.
        for (var i = 0; i < 200; i++)
        {
            Friendlies.CreateNewCup();
            match = Friendlies.GetNextMatch()!;
            Assert.NotEqual(match.homeId, match.awayId);
            Assert.Equal(match.homeTeam.IsFemale, match.awayTeam.IsFemale);
        }
        Assert.Equal(7.5f, Friendlies.Difficulty());
    }

    [Fact]
    public void After_the_users_nation_the_others_follow_by_their_names_as_they_are_read()
    {
        // Renamed so that its place changes: sorted by the old name, Deutschland would stand among
        // the names with G.
        Friendlies.TeamDataManager.GetTeamsByNation("Germany", TeamType.NationalTeam)[0].TeamName.OrgValue = "Deutschland";
        Friendlies.SortTeams();
        // Ids below FirstClub are nations. The first of them is the user's own, which stands
        // outside the order.
        var names = Friendlies.Teams.Where(static id => id < TeamDataManager.FirstClub).Skip(1)
            .Select(static id => Friendlies.TeamDataManager.GetTeamDataById(id)!.RealName).ToList();
        Assert.Contains("Deutschland", names);
        Assert.Equal(names.Order(StringComparer.CurrentCulture), names);
    }
}
