namespace Career.Tests.Seasons;

public sealed class SeasonTests : IDisposable
{
    private static readonly (int, int) Win = (3, 0), Defeat = (0, 3);

    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    private static RegionalLeagueManager Catalogue => RegionalLeagueManager.Instance;

    private static List<string> CupsOfUser(RegionalLeague career) =>
        [.. career.Calendar().fACups.Where(static cup => cup.UserTeamData != null).Select(static cup => cup.CupProto.type)];

    private static SeasonResult Season(RegionalLeague career, (int, int)? score)
    {
        Assert.Empty(SeasonFaults.Of(career.PlaySeason(score)));
        return career.NextSeason();
    }

    private RegionalLeague Restart(RegionalLeague career)
    {
        Catalogue.LastPlayed = career;
        game.Restart();
        return Catalogue.LastPlayed!;
    }

    private RegionalLeague RestartUnchanged(RegionalLeague career)
    {
        var before = CareerState.Of(career);
        career = Restart(career);
        Assert.Equal(before, CareerState.Of(career));
        return career;
    }

    [Fact]
    public void A_club_climbs_to_the_top_wins_all_and_falls_again()
    {
        var career = Careers.Master();
        var year = career.SeasonYear;
        var first = Season(career, Win);
        Assert.Equal(("promotion", "England_C", "England_B", 3, 3), (first.TextId, first.Ended.Name, first.Next.Name, first.Up.Count, first.Down.Count));
        Assert.Equal(["England_Cup", "England_SuperCup"], CupsOfUser(career));

        career = RestartUnchanged(career);
        Assert.False(career.UserTeam!.CheckLeagueQualification("England_A"));
        Assert.Equal([-1, career.UserTeamId, -1], career.GetFixtureListDatas().Select(static level => level.UserTeamId));
        Assert.Equal(["promotion", "champion"], [Season(career, Win).TextId, Season(career, Win).TextId]);
        Assert.Equal(4, Season(career, Win).Won.Length);
        Assert.Equal(5, CupsOfUser(career).Count);

        career = RestartUnchanged(career);
        Assert.Equal("Relegation", Season(career, Defeat).TextId);
        Assert.Equal(["England_Cup"], CupsOfUser(career));
        Assert.Equal((false, true), (career.CheckLeagueQualification("England_A"), career.CheckLeagueQualification("England_B")));
        Assert.Equal((year + 5, 5), (career.SeasonYear, career.GetSeasonCount()));
        Assert.Equal([$"{year + 2}", $"{year + 3}"], HonorArchive.GetHonorsByType("England_A")!.Select(static title => title.SeasonName));
    }

    [Fact]
    public void A_scorer_who_moved_abroad_stays_in_the_list_after_a_restart()
    {
        var career = Careers.Master(matches: 3);
        var scorer = career.Calendar().league.GoalRank.First(one => one.key.TeamId == career.UserTeamId).key;
        career.UserTeam!.RemovePlayer(scorer);
        career.TransferManager!.allClubs.Last(club => !career.AllTeams.Contains(club)).GainPlayer(scorer, checkStarting: false);
        RestartUnchanged(career);
    }

    [Fact]
    public void A_club_put_into_the_continental_cup_stays_in_it_over_seasons_and_restarts()
    {
        var career = Catalogue.SimpleLeagueLoader.All[0];
        career.CheckInitialize();
        career.ChooseTeam(career.Appearance.teams[^1], "England_A", needRest: true, giveUp: false);
        for (var season = 0; season < 3; season++) Season(career, Win);
        // nor does the strongest club go for it
        Assert.True(career.Calendar().FirstCup(CupRules.DetailType.Champion)!.ContainsTeam(career.Appearance.teams[0]));
        career = RestartUnchanged(career);
        Assert.Equal(6, Season(career, Win).Won.Length);
    }

    /// <summary>The first days of a season with all cups, and its last. Bench closed-game does this for every day.</summary>
    [Fact]
    public void Closing_the_game_after_any_step_loses_nothing()
    {
        var career = Careers.Club();
        Season(career, Win);
        var year = career.SeasonName;
        for (var day = 0; ; day++)
        {
            var match = career.Today();
            var isFinal = match.round == match.MatchManager.MaxRound;
            var closes = isFinal || day is 1 or 2 || match is FACupMatch { round: 1 or 6 or 7 };
            if (closes) career = PlayWithRestarts(career, leavesMatch: day % 2 == 0 && !isFinal);
            else career.PlayToday(Win);
            if (!career.NextDay()) break;
        }
        Assert.Empty(SeasonFaults.Of(career));
        Assert.Equal(3 * 34, career.Calendar().league.Rank[0].score);
        var cup = career.Calendar().FirstCup(CupRules.DetailType.LeagueCup)!;
        var best = (cup.GoalRank[0].key.id, cup.AssistRank[0].key.id);
        career.NextSeason();
        RestartUnchanged(RestartUnchanged(career));
        string[] titles = ["England_A", "England_Cup", "England_SuperCup", "Europe_Champions"];
        Assert.All(titles, title => Assert.Single(HonorArchive.GetHonorsByType(title)!, honor => honor.SeasonName == year));
        // who scores every goal but a few has the best scorer and the best assister of a cup
        Assert.Equal(best, (Awarded("England_Cup_shooter"), Awarded("England_Cup_assistant")));

        int Awarded(string award) => HonorArchive.GetPlayerHonorsByType(award)!.Single(honor => honor.SeasonName == year).Player;
    }

    [Fact]
    public void Each_career_counts_its_title_and_awards_of_a_season_once()
    {
        var club = Careers.Club();
        var master = Catalogue.MasterLeagueLoader.All[0];
        master.CheckInitialize();
        master.ChooseTeam(club.UserTeamId, club.LastLeague, needRest: true, giveUp: false);
        var (team, season) = (club.UserTeamId, club.SeasonName);
        // so many goals that the best scorer is among the winners
        foreach (var career in (RegionalLeague[])[club, master]) Season(career, (9, 0));
        HonorArchive.Record("England_A", team, season, club);
        Assert.Equal([club.ID, master.ID], HonorArchive.GetHonorsByType("England_A")!.Select(static title => title.Career));
        Assert.Equal([club.ID, master.ID], HonorArchive.GetPlayerHonorsByType("England_A_shooter")!.Select(static award => award.Career));

        // what an older save holds doesn't name its career, and may be settled again too
        foreach (var career in (RegionalLeague?[])[null, club]) HonorArchive.Record("England_Cup", team, "2020", career);
        Assert.Equal(1, CupsWon());

        // a career that is begun again has the year of the one that was ended
        club.MarkDleteArchive();
        for (var settled = 0; settled < 2; settled++) HonorArchive.Record("England_Cup", team, "2020", club);
        Assert.Equal(2, CupsWon());

        static int CupsWon() => HonorArchive.GetHonorsByType("England_Cup")!.Count(static title => title.SeasonName == "2020");
    }

    [Fact]
    public void A_renamed_cup_has_its_new_name_in_a_career()
    {
        var cup = Careers.Club().Calendar().fACups[0];
        var usual = cup.Name;
        cup.CupProto.rules.name.Value = "Own Cup";
        Assert.Equal("Own Cup", cup.Name);
        cup.CupProto.rules.name.Reset();
        Assert.Equal(usual, cup.Name);
    }

    [Fact]
    public void Every_award_of_the_trophy_room_can_be_won_in_a_career()
    {
        var levels = Catalogue.MasterLeagueLoader.All.SelectMany(static career => career.LeagueProtos).ToList();
        var played = levels.Select(static level => level.name.OrgValue).Concat(levels.SelectMany(static level => level.Cups).Select(static cup => cup.key));
        Assert.Empty(GameData.hasPlayerRankings.Except(played));
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(0, 2)]
    [InlineData(1, 1)]
    public void A_club_that_begins_in_another_level_moves_one_club_in_each_between(int home, int target)
    {
        var career = Catalogue.MasterLeagueLoader.All[1];
        career.CheckInitialize();
        career.ChooseTeam(career.LeagueProtos[home].teams[4], career.LeagueProtos[target].name.OrgValue, needRest: true, giveUp: false);
        var arrivals = career.GetFixtureListDatas().Select(static level => level.league.Teams.Except(level.league.leagueProto.teams).Count());
        Assert.All(arrivals, count => Assert.Equal(home == target ? 0 : 1, count));
        Assert.Empty(SeasonFaults.Of(career.PlaySeason()));
    }

    [Fact]
    public void A_deleted_career_leaves_no_qualification_and_the_others_as_they_were()
    {
        var (deleted, other) = (Careers.Club(), Careers.Master(matches: 5));
        Assert.NotEqual(deleted.MatchSnapshot.subPath, other.MatchSnapshot.subPath);
        Season(deleted, Win);
        var state = CareerState.Of(other);
        deleted.MarkDleteArchive();
        other = Restart(Restart(other));
        Assert.Equal(state, CareerState.Of(other));
        Assert.False(Catalogue.SimpleLeagueLoader.HasValidArchive());
        var again = Careers.Club();
        Assert.Equal(["England_Cup"], CupsOfUser(again));
        Assert.Equal(0, again.GetSeasonCount());
    }

    [Fact]
    public void The_highlights_of_an_interrupted_match_go_with_its_competition()
    {
        string[] interrupted = [Cups.Begin(wins: 1).GetNextMatch()!.Highlight.savePath, Careers.Club(matches: 1).Today().Highlight.savePath];
        var lost = Path.Combine(Device.DataFolder, "987654.hl");
        foreach (var path in interrupted.Append(lost)) File.WriteAllText(path, "a goal");
        game.Restart();
        Assert.Equal(interrupted.Order(), Highlights().Order());
        FACupManager.Instance.DeleteFACup(FACupManager.Instance.singleCupMode[0]);
        Assert.Equal(interrupted[1..], Highlights());
        Catalogue.SimpleLeagueLoader.Begun()[0].MarkDleteArchive();
        Assert.Empty(Highlights());

        static string[] Highlights() => Directory.GetFiles(Device.DataFolder, "*.hl");
    }

    [Fact]
    public void No_number_is_given_out_again_when_the_counters_are_lost()
    {
        var old = Careers.Club();
        var (league, cup) = (old.Calendar().league.Id, Cups.Begin().Id);
        LocalArchivesManager.StaticArchive.data.MaxCupGlobalId = LocalArchivesManager.StaticArchive.data.MaxLeagueGlobalId = 0;
        game.Restart();
        var level = Careers.Club(1).Calendar();
        Assert.Equal((league + 1, cup + 1), (level.league.Id, level.fACups[0].Id));
    }

    [Fact]
    public void Nobody_meets_himself_in_the_intercontinental_cup()
    {
        var career = Careers.Club();
        Season(career, Win);
        var level = career.PlaySeason(Win).Calendar();
        var cup = level.FirstCup(CupRules.DetailType.IntercontinentalSuperCup)!;
        cup.CupProto.rules.teams = [.. Enumerable.Repeat(career.UserTeamId, 50), 20_301];
        career.CheckIntercontinentalSuperCup(level, level);
        Assert.Equal([career.UserTeamId, 20_301], cup.CupProto[0]);
    }

    [Theory]
    [InlineData("England", 2)]
    [InlineData("Argentina", 2)]
    [InlineData("Japan", 1)]
    public void Champions_of_the_strong_continents_enter_the_club_world_cup_in_its_semi_finals(string country, int firstRound)
    {
        var career = Catalogue.SimpleLeagueLoader.All.Find(one => one.Name == country)!;
        career.CheckInitialize();
        var club = career.LeagueProtos[0].teams[9];
        career.TeamManager.Team(club).AddCupQualification("ClubWorldCup");
        career.ChooseTeam(club, career.LeagueProtos[0].name.OrgValue, needRest: true, giveUp: false);
        career = Restart(career);
        var cup = career.Calendar().FirstCup(CupRules.DetailType.ClubWorldCup)!;
        Assert.Equal((firstRound, true), (cup.Round, cup.GetNextMatch() != null));
        var continents = cup.Matchs.SelectMany(static match => new[] { match.homeTeam, match.awayTeam }).Distinct().CountBy(static team => team.classification);
        Assert.All(continents, static continent => Assert.True(continent.Key == "Asia" || continent.Value == 1));
        Assert.Empty(SeasonFaults.Of(career.PlaySeason(Win)));
    }

    [Fact]
    public void Listeners_hear_of_a_finished_competition_first_and_opponents_follow_the_users_run()
    {
        var career = Careers.Club();
        var heard = new Listener();
        career.AddListener(heard);
        var league = career.Calendar().league;
        List<float> difficulties = [];
        while (league.Round <= 7)
        {
            var exit = career.PlayToday(league.Round <= 3 || career.Today() is FACupMatch ? Defeat : Win);
            if (exit.Match.MatchManager == league) difficulties.Add(league.Difficulty());
            career.NextDay();
        }
        Assert.Equal([1.5f, 1.5f, 1, 1.5f, 1.5f, 1.5f, 2], difficulties);
        Assert.Contains("round competition match round", string.Join(' ', heard.Events));
        Assert.Single(heard.Events, "competition");
    }

    [Fact]
    public void A_club_keeps_the_best_of_each_line_or_those_that_there_are()
    {
        var club = Careers.Club().UserTeam!;
        var configs = MasterLeagueConfigs.Instance;
        Assert.Equal(configs.AllClub[club.id]!.Order(), configs.GetRemainingPlayers(club).Select(static player => player.id).Order());
        configs.AllClub.Clear();
        foreach (var player in club.Players) player.position = [UIPosition.DM];
        club.Players[1].position = [UIPosition.CB];
        club.Players[10].position = [UIPosition.CF];
        Assert.Equal([club.Players[10], club.Players[1]], configs.GetRemainingPlayers(club));
    }

    private RegionalLeague PlayWithRestarts(RegionalLeague career, bool leavesMatch)
    {
        var date = career.CurrentDate;
        var match = career.Whistle(Win);
        if (leavesMatch) career.FinishMatchDay(match);
        career = leavesMatch ? RestartUnchanged(career) : Restart(career);
        Assert.Equal((date, match.Id, true), (career.CurrentDate, career.Today().Id, career.Today().isFinished));
        return career;
    }

    private sealed class Listener : RegionalLeagueEventListener, CompetitionFinshListener
    {
        public List<string> Events { get; } = [];

        public void OnCompetitionFinish(IMatchManager competition) => Events.Add("competition");
        public void OnMatchFinish(CupMatchBase match) => Events.Add("match");
        public void OnUpdateRound() => Events.Add("round");
    }
}
