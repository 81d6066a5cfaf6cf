/*
 * Settles single matches in a small cup or league and checks what they do to players, injury
 * values and scores. Real matches pass through OnMatchFinish and OnMatchExit with fatigue set by
 * hand. Simulated ones are filled in by FakeFinishMatch or FakeScoresCalculator and repeated
 * often, since their goals depend on chance. SmallCup supplies the user's team and an opponent,
 * and its manager type decides which rules apply.
 */
using Srv;

namespace Career.Tests.Competitions;

public sealed class SettlementTests : IDisposable
{
    /// <summary>
    /// Indexes into the players of a side, with the goalkeeper first.
    /// </summary>
    private const int Keeper = 0, Striker = 10, Tired = 5, Rested = 6;

    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Fatigue_still_brings_injuries_nearer_when_the_rates_cannot_be_read()
    {
        // Two rates where three are needed, one for each injury value. The built-in ones must step
        // in: .13 * 100 = 13.
        ABTest.SetRemoteValue("fatigue_to_injury_rate", "0.2,0.3");
        var team = new SmallCup(MatchManagerType.FACup).UserTeamData!;
        team.AddInjuryValueFromFatigue(100);
        Assert.Equal(13, team.SlightInjuryValue, tolerance: .001f);
    }

    [Fact]
    public void A_cup_match_costs_the_user_stamina_and_brings_injuries_that_heal()
    {
        var cup = new SmallCup(MatchManagerType.FACup) { Round = 2 };
        // The user is the guest here, so his players are side 1 of the settlement data.
        var match = cup.Add(new MatchData { HomeId = SmallCup.Opponent, AwayId = SmallCup.User, Round = 2 });
        var user = match.awayTeam;
        // In the order serious, normal, slight. The 250 is high enough for an injury to take its
        // 80 from it.
        user.SetInjuryValue(10, 250, 0);
        // The opponent's striker begins tired, and after the match the whole opposing team must be
        // at 0.
        match.homeTeam.Players[Striker].UpdateStamina(20);

        var data = match.GetFakeMatchSettlementData();
        var side = data.inGamePlayers![1];
        // Exhaustion beyond one half counts towards injuries: .8 gives 30 points and .45 gives
        // none.
        side[Tired].ingameFatigues = .8f;
        side[Rested].ingameFatigues = .45f;
        side[Striker].Team.OnPlayerInjured(side[Striker].clubPlayer, cup);
        match.OnMatchFinish(data);
        match.OnMatchExit(data);

        // Full exhaustion costs 32, so .8 costs 25.6 and rounds to 26, while .45 costs 14.4 and
        // rounds to 14.
        Assert.Equal(26, user.GetPlayerById(side[Tired].databaseId)!.staminaConsumption);
        Assert.Equal(14, user.GetPlayerById(side[Rested].databaseId)!.staminaConsumption);
        Assert.All(match.homeTeam.Players, player => Assert.Equal(0, player.staminaConsumption));
        // 80 left of 250 - 80 for the injury, and a tenth of the 30 points beyond half exhaustion
        float[] values = [user.SeriousInjuryValue, user.InjuryValue, user.SlightInjuryValue];
        Assert.Equal([10 + .07f * 30, 170 + .1f * 30, .13f * 30], values, (a, b) => Math.Abs(a - b) < .001f);

        var injured = side[Striker].clubPlayer;
        Assert.True(injured.IsInjury);
        // The round in which he is back, not a number of matches: hurt in round 2, he still misses
        // round 4 and plays in round 5.
        Assert.Equal(5, injured.RecoveryTime);
        game.Restart();
        // Built anew from the one archive that was saved, so injury and stamina below come from
        // the file.
        cup = new SmallCup(MatchManagerType.FACup, LocalArchivesManager.AllNationalLocalArchives.Single()) { Round = 4 };
        // The player has to be looked up again, as the old object belongs to the team before the
        // restart.
        injured = cup.UserTeamData!.GetPlayerById(injured.id)!;
        cup.UserTeamData.CheckPlayerInjury(cup);
        Assert.True(injured.IsInjury);
        cup.Round = 5;
        cup.UserTeamData.CheckPlayerInjury(cup);
        Assert.False(injured.IsInjury);
        Assert.Equal(26, cup.UserTeamData.GetPlayerById(side[Tired].databaseId)!.staminaConsumption);
    }

    [Fact]
    public void Nobody_prepares_his_own_simulated_goal()
    {
        var cup = new SmallCup(MatchManagerType.FACup);
        for (var i = 0; i < 100; i++)
        {
            var match = cup.Add(new MatchData { HomeId = SmallCup.Opponent, AwayId = SmallCup.User });
            // With a single goal there is one scorer and one helper, so the two keys can be
            // compared directly.
            match.homeScoreInNormalTime = 1;
            // A seed for each round of the loop covers many draws and still gives the same ones in
            // every run.
            FakeScoresCalculator.CalculateStatistics(match, new Rng(i));
            Assert.NotEqual(Assert.Single(match.Goals).Key, Assert.Single(match.Assists).Key);
        }
    }

    [Fact]
    public void A_league_match_outside_a_career_tires_but_injures_nobody()
    {
        var league = new SmallCup(MatchManagerType.League);
        var match = league.Matchs[0];
        var data = match.GetFakeMatchSettlementData();
        var player = data.inGamePlayers![0][Tired];
        player.ingameFatigues = 1;
        // Reported like any injury, but a league without a career must ignore it.
        player.Team.OnPlayerInjured(player.clubPlayer, league);
        match.OnMatchFinish(data);
        Assert.Equal(32, player.clubPlayer.staminaConsumption);
        Assert.False(player.clubPlayer.IsInjury);
        // Full exhaustion would add to this value in the cup test above.
        Assert.Equal(0, match.homeTeam.SlightInjuryValue);
    }

    [Fact]
    public void Goalkeepers_start_each_match_fresh()
    {
        var keeper = new SmallCup(MatchManagerType.FACup).UserTeamData!.Players[Keeper];
        // For a goalkeeper the new value replaces the old one: 20 and then 7 leave 7, not 27.
        keeper.UpdateStamina(20);
        keeper.UpdateStamina(7);
        Assert.Equal(7, keeper.staminaConsumption);
    }

    /// <summary>Drawn often enough for every way to end level.</summary>
    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(1, 0, 1, 0)]
    [InlineData(0, 0, 0, 1)]
    public void An_interrupted_tie_always_gets_a_winner_and_the_user_gains_from_a_level_one(int firstHome, int firstAway, int home, int away)
    {
        // The user is at home in the first leg and away in the second, so his total adds firstHome
        // to the away goals.
        var cup = new SmallCup(MatchManagerType.FACup);
        var first = cup.Matchs[0];
        (first.HomeScore, first.AwayScore, first.IsFinished) = (firstHome, firstAway, true);
        for (var i = 0; i < 300; i++)
        {
            var match = cup.Add(new MatchData { HomeId = SmallCup.Opponent, AwayId = SmallCup.User, Round = 2, HasPenalties = true }, first);
            // The pair is the score at the moment of leaving, and the simulation adds the rest of
            // the match to it.
            match.FakeFinishMatch(1.2f, [home, away]);
            // The score in normal time holds just the simulated goals here, so those already
            // scored are added by hand.
            int rest = match.homeScoreInNormalTime + home + firstAway, userRest = match.awayScoreInNormalTime + away + firstHome;
            // A level tie gives the user one goal more. From 0:0 and 1:1 without further goals,
            // 1:1 becomes 1:2 for him.
            Assert.Equal((rest, userRest + (rest == userRest ? 1 : 0)), (match.HomeScoreOfTwoMatchs, match.AwayScoreOfTwoMatchs));
            Assert.Equal(rest > userRest ? match.homeTeam : match.awayTeam, match.GetWinner());
        }
    }

    [Theory]
    [InlineData(90, 60)]
    [InlineData(60, 90)]
    public void The_stronger_team_wins_a_simulated_match(int home, int away)
    {
        // Neither side is the user's, so nothing but the two abilities separates them.
        var match = new SmallCup(MatchManagerType.League).Add(new MatchData { HomeId = SmallCup.Opponent, AwayId = SmallCup.Opponent + 1, Round = 2 });
        (match.homeTeam.Archives.Ablity, match.awayTeam.Archives.Ablity) = (home, away);
        var lead = 0;
        for (var i = 0; i < 100; i++)
        {
            // Each pass overwrites the score of the same match, so lead has to gather the
            // difference at once.
            FakeScoresCalculator.CalculateFakeScores(match, CompetitionRules.UserBuff);
            lead += match.homeScore - match.awayScore;
        }
        // The sign turns a lead of the stronger guest positive. The limits mean one to five goals
        // a match on average.
        Assert.InRange(lead * Math.Sign(home - away), 100, 500);
    }

    /// <summary>In percent of the goals of a whole match.</summary>
    [Theory]
    [InlineData(1 / 90f, 0, 5)]
    [InlineData(.5f, 45, 55)]
    [InlineData(1, 100, 100)]
    public void A_match_that_is_left_gets_the_goals_of_its_rest(float timeLeft, int least, int most)
    {
        var cup = new SmallCup(MatchManagerType.League);
        int goals = 0, whole = 0;
        // Part and whole are counted in equal numbers, so their quotient is the share of goals
        // that fall in the time left.
        for (var i = 0; i < 2000; i++)
        {
            goals += Left(timeLeft);
            whole += Left(1);
        }
        // two runs of 2000 matches differ by a few percents
        Assert.InRange(100f * goals / whole, least - 5, most + 5);

        // Time is the share of the match still to play, so 1 / 90 is its last minute. The match is
        // left at 0:2, and those two goals are taken off again to count just the simulated ones.
        int Left(float time)
        {
            var match = cup.Add(new MatchData { HomeId = SmallCup.Opponent, AwayId = SmallCup.User, Round = 2 });
            match.FakeFinishMatch(1.2f, [0, 2], time);
            Assert.True(match.awayScore >= 2);
            return match.homeScore + match.awayScore - 2;
        }
    }
}
