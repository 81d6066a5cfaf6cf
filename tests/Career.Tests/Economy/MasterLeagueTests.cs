/*
 * Plays a master league career against a saved game and checks its money, transfers, scouting
 * offers, player growth and retirement. xUnit builds a new instance for each test, so each one
 * begins with its own SavedGame and a fresh career. Restart reloads the game and replaces the
 * career field, and the shortcut properties read that field anew on each use. Objects taken before
 * a restart belong to the old career, which is why tests compare ids or the text from World
 * afterwards. AssertSound and AssertSquads close many tests with rules that must hold whatever was
 * played.
 */
using Schema.Rules;
using static HV.GeneralScoutManager;

namespace Career.Tests.Economy;

public sealed class MasterLeagueTests : IDisposable
{
    /// <summary>What a season of the lowest level begins with.</summary>
    private const int Opening = 5500;

    /// <summary>
    /// Field initialisers run in textual order, so the saved game is in place before
    /// Careers.Master() starts a career. Keep this one first.
    /// </summary>
    private readonly SavedGame game = new();
    private RegionalLeague career = Careers.Master();

    private FinancialManager Account => career.financialManager!;
    private GeneralScoutManager Scout => career.ScoutManager!;
    private TeamsData Club => career.UserTeam!;
    private int Coins => Account.GetCurrentCoinNumber();
    /// <summary>
    /// Evaluated lazily, so each use sees the clubs as they are then. Copy the result before
    /// changing squads while walking through it.
    /// </summary>
    private IEnumerable<TeamsData> Others => career.TransferManager!.allClubs.Where(club => club != Club);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_club_is_modest_and_its_trades_last()
    {
        Assert.Equal((18, 15, Opening), (Club.PlayerCount, Club.Players.Count(static player => player.id >= PlayerManager.MinFakePlayerId), Coins));
        Assert.InRange(Club.Ability, 59, 67);
        // each shown wage is rounded down
        Assert.InRange(Account.GetSalary() - Club.Players.Sum(PlayerFinancialHelper.Wage), 0, Club.PlayerCount);
        // Offers may include the club's own players; the six counted here come from elsewhere.
        Assert.Equal(6, Scout.GetCurrentPlayers().Count(offer => offer.Player.Team != Club));

        var (signed, fee) = Scout.GetCurrentPlayers()[0];
        var seller = signed.Team!;
        var sellersSquad = seller.PlayerCount;
        Scout.Sign(signed, fee);
        // The seller's count is the same as before the sale, so a signing also has to bring the
        // seller a replacement.
        Assert.Equal((Club, career.SeasonYear, sellersSquad, true), (signed.Team, signed.StartingSeason, seller.PlayerCount, Scout.NewPlayerTip));
        var sold = Club.Players[3];
        var price = PlayerFinancialHelper.Value(sold);
        career.TransferManager!.SellPlayer(sold);
        // Assert.Single returns the club it found, so this proves both that one other club owns
        // the sold player and that its list contains him.
        Assert.Contains(sold, Assert.Single(Others, club => club == sold.Team).Players);
        Assert.Equal((Opening - fee + price, 5), (Coins, Scout.GetCurrentPlayers().Count));

        var before = World();
        // Two restarts in a row, because a load that changes or drops something may show up only
        // when its result is loaded again.
        Restart();
        Restart();
        Assert.Equal(before, World());
        // Compared by id, since the restart built new player objects. The generated players the
        // club began with must not count as new.
        Assert.Equal(signed.id, Assert.Single(Club.Players, static player => player.IsNewPlayer).id);
        AssertSound();
    }

    [Fact]
    public void A_match_is_paid_once_wherever_the_game_is_closed()
    {
        career.PlayToday((5, 1));
        Assert.Equal(new FinancialReminder(100, 30), Account.FlushMatchBonusReminder());
        // The first flush hands out the reminder and empties it, so the same bonus is not
        // announced twice.
        Assert.Equal(0, Account.FlushMatchBonusReminder().Total);
        career.NextDay();
        // Whistle stores a result without finishing the day, unlike PlayToday. The restart has to
        // complete it, and a second restart must not pay again: 5500 + 130 for the first match +
        // 15 for the 0-1 defeat.
        career.Whistle((0, 1));
        Restart();
        Restart();
        Assert.Equal((Opening + 130 + 15, 15), (Coins, Account.Reminder.Total));
        Account.GainRewardVideoCoin();
        Assert.Equal((100, 100), (Account.GetIncomeItemByType(IncomeType.RewardVideo), career.LogEventArchive!.Income[1000]));
        AssertSound();
    }

    /// <summary>Older games finished the day only when the match was left.</summary>
    [Fact]
    public void A_stored_result_whose_match_was_never_left_gets_its_whole_day()
    {
        // Stamina and the free refresh are used before the match, so that finding both available
        // after the restart shows that the day was really finished.
        career.UserTeam!.RestoreStamina();
        Scout.CheckFreeRefresh();
        var match = career.Whistle((2, 0));
        var before = Growth();
        // Guards the setup: if the other matches of the round were already finished, the restart
        // would have nothing to make up for.
        Assert.Contains(match.MatchManager.GetMatchByRound(match.round), static other => !other.isFinished);
        Restart();
        Assert.All(career.Today().MatchManager.GetMatchByRound(match.round), static other => Assert.True(other.isFinished));
        Assert.True(career.UserTeam!.CanRestoreStamina && career.ScoutArchive!.NeedRefresh);
        var after = Growth();
        Assert.True(after > before);
        // The second restart finds a finished day. Playing the round again would raise the match
        // counters of the other clubs' players.
        Restart();
        Assert.Equal(after, Growth());

        // matches that the players of other clubs have taken part in
        int Growth() => career.TransferManager!.allClubs.Where(club => club.id != career.UserTeamId)
            .SelectMany(static club => club.Players).Sum(static player => player.MatchCounter);
    }

    [Fact]
    public void A_shoot_out_wins_the_match_but_its_goals_earn_nothing()
    {
        // The stored score includes the shoot-out: 5-4 less 4-3 leaves 1-1. The win still earns
        // 100, but just the one goal from play counts, for 10. The sides are swapped when the
        // user's club plays away.
        var match = career.Today();
        var atHome = match.UserTeam == match.homeTeam;
        (match.HomeScore, match.AwayScore) = atHome ? (5, 4) : (4, 5);
        match.ShootOut = atHome ? (4, 3) : (3, 4);
        Assert.Equal(new FinancialReminder(100, 10), Account.Configs.EarnedBy(match, career));
    }

    [Fact]
    public void The_seasons_bonus_is_paid_once_wherever_the_game_is_closed()
    {
        var league = career.Calendar().league;
        // every match is won, and neither competition's last one is left
        do
        {
            // Fetched anew in each pass, because Restart replaces the career. The last round is
            // judged by the match's own MatchManager, so the end of the league and that of the cup
            // are each interrupted.
            var match = career.Today();
            if (match.round < match.MatchManager.MaxRound) career.PlayToday((1, 0));
            else
            {
                career.Whistle((1, 0));
                Restart();
            }
        }
        while (career.NextDay());

        // Taken before the wages are paid, because GetSalary and Coins must both describe the
        // state before PaySalary.
        var expected = Coins - Account.GetSalary();
        // Both calls report whether they did something. They return true here and false after the
        // restart, where || makes sure that CheckSeasonBonus is still called once PaySalary has
        // returned false.
        Assert.True(Account.PaySalary() && Account.CheckSeasonBonus());
        var earned = Account.GetSeasonBonusWithDetailType(clearArchive: true);
        // Two titles at 1500 each, one for the league and one for the cup.
        Assert.Equal(1500 + 1500, earned[SeasonBonusDetailType.Champion]);
        Restart();
        Assert.False(Account.PaySalary() || Account.CheckSeasonBonus());
        // The assignment inside the assertion is intended: expected now includes the bonus and is
        // the base for the next season's 7000.
        Assert.Equal(expected += earned.Values.Sum(), Coins);
        AssertSound();

        career.NextSeason();
        Assert.NotEqual(league.Id, career.Calendar().league.Id);
        Assert.Equal((expected + 7000, 0), (Coins, Account.GetExpenseItemByType(ExpenseType.PlayerSalary)));
    }

    [Fact]
    public void Signing_the_leagues_best_scorer_after_its_end_earns_no_bonus()
    {
        // Losing every match 0-1 leaves the club no bonus of its own, so a true result could come
        // only from the scorer signed afterwards. His goals must stay with the club he scored them
        // for.
        career.PlaySeason((0, 1));
        var best = career.Calendar().league.GoalRank[0].key;
        Assert.NotEqual(Club, best.Team);
        Scout.Sign(best, 1);
        Restart();
        Assert.False(Account.CheckSeasonBonus());
    }

    [Fact]
    public void The_offer_is_renewed_after_a_match_unless_it_is_locked()
    {
        var first = Scout.GetCurrentPlayers();
        Scout.CheckFreeRefresh();
        // The lock holds back the refresh that the match made due but does not cancel it: the
        // first check after unlocking still renews the offer.
        Scout.LockAutoRefresh = true;
        career.PlayToday();
        Scout.CheckFreeRefresh();
        Assert.Equal(first, Scout.GetCurrentPlayers());
        Scout.LockAutoRefresh = false;
        Scout.CheckFreeRefresh();
        Assert.NotEqual(first, Scout.GetCurrentPlayers());

        int PaidRefresh()
        {
            Scout.Refresh(isFree: false);
            return career.ScoutArchive!.RefreshTimes;
        }
        // The elements are evaluated from left to right, so this is the counter after three
        // successive paid refreshes. It returns to 0 on the second and then starts again.
        Assert.Equal([1, 0, 1], [PaidRefresh(), PaidRefresh(), PaidRefresh()]);

        Account.GainCoin(IncomeType.Sponsorship, 100_000);
        Assert.Equal(RandomResult.Splendid, Scout.GetRandomResult(checkSplendid: true));
        // A fee of 1 leaves the club practically as rich as before, so the splendid result must
        // disappear because of the signing and not for lack of coins.
        Scout.Sign(Scout.GetPlayersByRatingRange(80, 99)[0], 1);
        Assert.NotEqual(RandomResult.Splendid, Scout.GetRandomResult(checkSplendid: true));
        while (Club.PlayerCount < 25) Scout.Sign(Scout.GetPlayersByRatingRange(50, 55).First(player => player.Team != Club), 1);
        // The squad is full in both calls. The second still reports the money, so CheckSignable
        // tests the fee before the number of players.
        Assert.Equal((Error.PlayerCountLimit, Error.NotEnoughMoney), (Scout.CheckSignable(1), Scout.CheckSignable(Coins + 1)));
        while (Scout.CheckSellable() == Error.None) career.TransferManager!.SellPlayer(Club.Players[^1]);
        // Selling stops at 16 players, the lower bound that AssertSquads also uses.
        Assert.Equal((Error.NotEnoughPlayer, 16), (Scout.CheckSellable(), Club.PlayerCount));
    }

    [Fact]
    public void The_best_squad_of_the_world_has_a_full_list_of_new_names_and_a_keeper_when_it_lacks_one()
    {
        // ToList is needed because the query reads the squads that the next loop takes players
        // from. Leaving out goalkeepers gives the club a squad without one.
        var best = Others.SelectMany(static club => club.Players).Where(static player => player.position[0] != UIPosition.GK)
            .OrderByDescending(static player => player.MainRating).Take(TransferManager.maxPlayerCount).ToList();
        foreach (var player in best) player.Team!.RemovePlayer(player);
        Club.ReplacePlayers(best);
        // The squads were changed by hand, so the map has to be rebuilt before the scout searches
        // them again.
        Scout.RefreshPlayerClubMap();

        HashSet<int> seen = [];
        for (var list = 0; list < 2; list++)
        {
            Scout.RefreshPlayers([.. Enumerable.Repeat(RandomResult.Good, 6)]);
            var offers = Scout.GetCurrentPlayers();
            // seen is kept across both lists, so the twelve offers must be different players. The
            // goalkeeper that the squad lacks has to come first.
            Assert.Equal((6, UIPosition.GK), (offers.Count(offer => offer.Player.Team != Club && seen.Add(offer.Player.id)), offers[0].Player.position[0]));
        }
    }

    [Fact]
    public void A_signing_is_complete_when_no_club_can_spare_a_replacement()
    {
        var (player, fee) = Scout.GetCurrentPlayers()[0];
        career.TransferManager!.allClubs.RemoveAll(club => club != Club && club != player.Team);
        // FindAll returns a new list, so removing from the squad does not disturb the loop. The
        // signed player and three mates remain.
        foreach (var mate in player.Team!.Players.FindAll(mate => mate != player).Skip(3)) player.Team.Players.Remove(mate);
        Scout.RefreshPlayerClubMap();
        Assert.Empty(Scout.GetPlayersByRatingRange(60, 60));

        // Added after the map was refreshed, which brings the seller to 15 names while the scout's
        // search still has no candidate. Signing must then still take the fee, set the tip and
        // count once.
        player.Team.Players.AddRange(Club.Players.Take(11));
        Scout.Sign(player, fee);
        Assert.Equal((Opening - fee, true, 1), (Coins, Scout.NewPlayerTip, career.LogEventArchive!.SignCounter));
    }

    [Fact]
    public void A_club_in_debt_is_warned_once_and_plays_on()
    {
        Assert.Equal(Error.None, Scout.CheckSignable(0));
        // Leaves a single coin. A fee of 0, accepted a moment ago, is now refused, and asking must
        // not clear the tip flag.
        Account.ConsumeCoin(ExpenseType.PlayerTransfer, Opening - 1);
        Account.DeficitTipFlag = Account.InDeficitFlag = true;
        Assert.Equal((Error.NotEnoughMoney, true), (Scout.CheckSignable(0), Account.DeficitTipFlag));
        Account.GainCoin(IncomeType.Sponsorship, Opening);
        // The returned sum is ignored. The club goes from 1 coin to 5501 and back to 1, with
        // GetSalary called at each level, and the tip flag must be off at the end.
        Account.GetSalary();
        Account.ConsumeCoin(ExpenseType.PlayerTransfer, Opening);
        Account.GetSalary();
        Assert.False(Account.DeficitTipFlag);

        // Debt must not block a career: the coins are below zero when the next season starts, and
        // its first match can still be finished.
        ClubManager.Named("reckless").PlaySeason(career);
        Assert.True(Coins < 0);
        career.NextSeason();
        Assert.True(career.PlayToday().Match.isFinished);
    }

    [Fact]
    public void Players_grow_by_their_age_and_the_club_with_them()
    {
        var development = career.PlayerDevelopmentManager!;
        var (young, star, old) = (Aged(Club.Players[1], 18, 60), Aged(Club.Players[2], 18, 85), Aged(Club.Players[3], 38, 85));
        int Learnt(ClubPlayer player, bool played, bool inLeague) =>
            development.AddExp(player, played, leagueMatchCount: 20, recordPlayerExp: false, inLeague).Standingtackle;
        // Playing and the league season each give the young player 500, so both give 1000 and
        // neither gives 0. The same age at level 85 learns half as much, and a man of 38 loses
        // 1000.
        Assert.Equal([500, 500, 0, 1000], [Learnt(young, true, false), Learnt(young, false, true), Learnt(young, false, false), Learnt(young, true, true)]);
        Assert.Equal([500, -1000], [Learnt(star, true, true), Learnt(old, false, true)]);

        career.PlayToday();
        Assert.Equal(Club.Players.Take(11).Sum(static player => player.Rating()) / 11, Club.Ability);
        // Reading the temporary experience also clears it: 18 entries for the squad, then none.
        Assert.Equal([18, 0], [development.GetTempPlayerExp().Count, development.GetTempPlayerExp().Count]);
        Assert.All(Others, static club => Assert.NotNull(club.Players[0].GetExp()));

        // Two hundred seasons of decline would take the ability far below zero; it has to stop at
        // 5.
        for (var year = 0; year < 200; year++) development.AddExp(old, playedInMatch: false, 2, recordPlayerExp: false, hasSeasonExp: true);
        Assert.Equal(5, old.standingtackle);
    }

    [Fact]
    public void Old_players_retire_and_computer_clubs_replace_them_by_what_they_once_were()
    {
        var rival = Others.First(static club => club.Players[5].targetRating > 60);
        // The squad is noted before anything changes, so that Except later leaves just the
        // newcomers.
        var (veteran, squad) = (rival.Players[5], rival.GetStarterAndBench());
        Aged(veteran, 45, 20);
        foreach (var player in Club.Players) Aged(player, 45, 60);
        var joined = career.SeasonYear;
        career.PlaySeason().NextSeason();

        // All 18 players are old enough to retire, yet two leave, because the club may not fall
        // below 16.
        Assert.Equal(16, Club.PlayerCount);
        Assert.Equal([joined, joined], career.PlayerDevelopmentManager!.GetTempRetiredPlayer().Select(static player => player.StartingSeason));
        Assert.Equal((career.TeamManager.SystemTeam, squad.Count), (veteran.Team, rival.PlayerCount));
        // The veteran ended at level 20, but his replacement must be rated above 40: it follows
        // his former target rating, not his last abilities.
        Assert.All(rival.Players.Except(squad), static player => Assert.True(player is { MainRating: > 40, age: >= 18 and <= 23 }));
        Assert.All(Others, static club => Assert.Equal(club.Players.Take(11).Sum(static player => player.Rating()) / 11, club.Ability));
        var before = World();
        Restart();
        Assert.Equal(before, World());

        career.PlaySeason().NextSeason();
        // A retired player stays in the system team for one season and is gone after the next. He
        // is matched by id because of the restart in between.
        Assert.DoesNotContain(career.TeamManager.SystemTeam.Players, player => player.id == veteran.id);
        // AssertSquads and not AssertSound, because the books cover one season while the coins
        // carry over.
        AssertSquads();
    }

    [Fact]
    public void Generated_players_without_a_future_leave_the_save_unless_they_are_honoured()
    {
        ClubPlayer Jobless(int level)
        {
            var player = Aged(career.PlayerManager.CreateFakePlayer(Club.Players[1], level, age: 35), 35, level);
            career.TeamManager.MarketTeam.SystemTeamGainPlayer(player);
            return player;
        }
        // Three cases: weak, weak but honoured, and strong. After a season the first is dropped,
        // the second is kept by his honour and the third by his level.
        int[] jobless = [Jobless(30).id, Jobless(30).id, Jobless(75).id];
        HonorArchive.RecordPlayer("anyCup_shooter", Club.id, jobless[1], "2030");
        career.PlaySeason().NextSeason();

        bool[] IsKnown() => [.. jobless.Select(id => career.archive.Playerdatabase.Database.ContainsKey(id))];
        Assert.Equal([false, true, true], IsKnown());
        Restart();
        Assert.Equal([false, true, true], IsKnown());
        // Teams store player ids, so an id left behind would point to a player who no longer
        // exists.
        Assert.DoesNotContain(jobless[0], career.archive.Teamdatabase.Database.Values.SelectMany(static team => team.Players));
    }

    [Fact]
    public void A_career_after_a_deleted_one_has_players_of_the_usual_ages()
    {
        // Limited to the club's original players, whose ids can be looked up again in the new
        // career. Their ages must not carry the twenty years added to the old one.
        var ages = Others.Last().Players.Where(static player => player.Team!.OriginalPlayers.Contains(player.id)).ToDictionary(p => p.id, p => p.age);
        career.archive.CurrentYear += 20;
        career = Careers.Master();
        Assert.All(ages, known => Assert.Equal(known.Value, career.PlayerManager.GetClubPlayerById(known.Key)!.age));
        Assert.All(Club.Players, static player => Assert.InRange(player.age, 17, 40));
        AssertSound();
    }

    [Fact]
    public void Players_outlast_a_lost_list_of_nations_and_a_lost_template()
    {
        var before = World();
        var made = Club.Players.First(static player => player.id >= PlayerManager.MinFakePlayerId);
        // Breaks the template number and the nation map before the restart. World contains
        // nationalities, so equal texts prove those survived, and the new template must match the
        // player's first position.
        made.Record.DetailData.Template = 99;
        LocalArchivesManager.StaticArchive.data.NationStringMap.Clear();
        Restart();
        Assert.Equal(before, World());
        Assert.Equal(made.position[0], PlayerManager.getTemplateById(Club.GetPlayerById(made.id)!.Record.DetailData.Template)!.position[0]);
    }

    /// <summary>With all abilities alike.</summary>
    private static ClubPlayer Aged(ClubPlayer player, int age, int level)
    {
        // Changes the player in place and returns him for convenience. The empty experience keeps
        // earlier growth out of the result.
        var abilities = new PlayerAttributes();
        abilities.Each().Fill(level);
        player.Rebirth(new Srv.PlayerExp(), age, new Player { Attributes = abilities });
        return player;
    }

    private void Restart()
    {
        // CheckInitialize has to run on the newly loaded career before a test reads its squads or
        // matches.
        game.Restart();
        career = RegionalLeagueManager.Instance.MasterLeagueLoader.All[0];
        career.CheckInitialize();
    }

    /// <summary>
    /// A snapshot made of text and not of references, so it can be compared across restarts. The
    /// order of clubs, players and offers counts too.
    /// </summary>
    private List<string> World() =>
    [
        $"{Coins}: {string.Join(' ', Scout.GetCurrentPlayers().Select(static offer => (offer.Player.id, offer.Fee)))}",
        .. career.TransferManager!.allClubs.Select(static club =>
            $"{club.Ability}: {string.Join(' ', club.Players.Select(static p => (p.id, p.RealName, p.age, p.nationality, p.Rating())))}"),
    ];

    /// <summary>In the first season the coins are what the books say.</summary>
    private void AssertSound()
    {
        // The opening coins are booked as income, so they need no separate term here.
        Assert.Equal(career.FinancialArchive!.IncomeBook.Values.Sum() - career.FinancialArchive.ExpenseBook.Values.Sum(), Coins);
        AssertSquads();
    }

    private void AssertSquads()
    {
        Assert.All(career.TransferManager!.allClubs, static club => Assert.InRange(club.PlayerCount, 16, 25));
        Assert.Distinct(career.archive.Teamdatabase.Database.Values.SelectMany(static team => team.Players));
    }
}
