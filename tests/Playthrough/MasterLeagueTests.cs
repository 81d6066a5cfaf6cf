using Support.Competitions;
using static Playthrough.Visitor;

namespace Playthrough;

public sealed class MasterLeagueTests : IDisposable
{
    private const string Hub = "Win_MasterLeague", Scout = "Win_GeneralScout", Squad = "Win_PlayerManager";

    private readonly Evening evening = new("master-league");

    private static RegionalLeague Career => RegionalLeagueManager.Instance.LastPlayed!;
    private static int Coins => Career.financialManager!.GetCurrentCoinNumber();
    private static List<int> Players => Career.UserTeam!.Players.ConvertAll(static player => player.id);

    public void Dispose() => evening.Dispose();

    [PictureFact]
    public void A_master_league_signs_sells_pays_its_wages_and_is_promoted_and_relegated()
    {
        var mouse = WithMouse(evening);
        var keys = WithKeys(evening);
        mouse.ShortenMatches();
        mouse.Use("MainView/masterLeague", "Win_Choose_League/btnContinue");
        mouse.GoOnTo(Hub);
        var (year, level) = (Career.SeasonYear, Career.GetCurrentLeagueLevel());
        PlayToday(keys);
        TakeFreeCoins(mouse);
        Sell(mouse);
        Sign(mouse);
        mouse.Use($"{Hub}/btnFinancial");
        mouse.Back("Win_FinancialRoom/back");

        new Developer(evening).Switch($"{Hub}/btnSetting");
        Restart(keys);
        while (Career.SeasonYear == year) PassDay(keys, wins: true);
        evening.AssertPassed(Album.Ceremony, "Win_PlayerSalary", "Win_SeasonBonus", "Win_CompetitionResult");
        evening.AssertPassed("Win_Relegation", "Win_NewSeasonBonus", "Win_NewSeasonTip", Hub);
        Restart(keys);
        evening.Keep("next-season");
        Assert.Equal((year + 1, level - 1), (Career.SeasonYear, Career.GetCurrentLeagueLevel()));

        evening.Album.TurnPage();
        while (Career.SeasonYear == year + 1) PassDay(keys, wins: false);
        Assert.Equal(level, Career.GetCurrentLeagueLevel());
    }

    private static T Window<T>() where T : WindowBase => (T)ViewManager.Instance.GetCurrentWindow()!;

    private void TakeFreeCoins(Visitor visitor)
    {
        var before = Coins;
        visitor.WatchVideo(() => visitor.Use($"{Hub}/freeCoin"));
        evening.Until(() => Coins > before);
    }

    private void Sign(Visitor mouse)
    {
        mouse.Use($"{Hub}/btnScout");
        evening.Await(Scout);
        var (place, (player, fee)) = Career.ScoutManager!.GetCurrentPlayers().Index().MinBy(static offer => offer.Item.Item2);
        var left = Coins - fee;
        evening.Host.Click(Window<Win_GeneralScout>().list.Children[place]);
        mouse.Use("Win_SignPlayer/btnSign");
        mouse.GoOnTo(Scout);
        mouse.Back($"{Scout}/back");
        // the coins may no longer cover the wages
        mouse.GoOnTo(Hub);
        Assert.Equal(left, Coins);
        Assert.Contains(player.id, Players);
    }

    private void Sell(Visitor mouse)
    {
        mouse.Use($"{Hub}/btnTeamManager", $"{LineUp}/btnPlayerManager");
        evening.Await(Squad);
        var starter = Career.UserTeam!.Players[1];
        var expected = Coins + PlayerFinancialHelper.Value(starter);
        evening.Host.Click(Window<WIn_PlayerManager>().list.Children[1]);
        mouse.Use("Win_SalePlayer/btnSign");
        mouse.Back($"{Squad}/back");
        mouse.Back($"{LineUp}/btnConfirm");
        Assert.Equal(expected, Coins);
        Assert.DoesNotContain(starter.id, Players);
    }

    private void PlayToday(Visitor visitor)
    {
        var before = Coins;
        visitor.GoOnTo(Prematch);
        visitor.EnterStadium();
        visitor.LearnKeys();
        visitor.PlayToEnd(Scripts.StayAhead);
        visitor.GoOnTo(Hub);
        evening.AssertPassed(Statistics, "Win_MatchBonus", "Win_PlayerDevelopment", Hub);
        Assert.True(Coins > before);
    }

    private void Restart(Visitor visitor)
    {
        var (coins, players, date) = (Coins, Players, Career.CurrentDate);
        evening.Restart();
        visitor.Use("MainView/masterLeague", "Win_Archives/Toggle");
        visitor.GoOnTo(Hub);
        Assert.Equal((coins, date), (Coins, Career.CurrentDate));
        Assert.Equal(players, Players);
    }

    private void WinInStadium(Visitor visitor)
    {
        visitor.GoOnTo(Prematch);
        visitor.EnterStadium();
        new Developer(evening).Win();
        visitor.GoOnTo(Album.Ceremony);
    }

    /// <summary>
    /// Simulates today's match, or goes on to the next; after the last comes the pay day.
    /// The league's last match is won in the stadium, where an award is handed over.
    /// </summary>
    private void PassDay(Visitor visitor, bool wins)
    {
        evening.Until(() => evening.Album.Sight != Hub || !evening.Host.Widget($"{Hub}/mask").Active);
        if (wins) Developer.Favour(Career.UserTeam!);
        else Scripts.LoseSeason(Career);
        if (evening.Album.Sight != Hub) visitor.GoOnTo(Hub);
        else if (Career.Today().isFinished) visitor.Use($"{Hub}/btnStartSchedule");
        else if (wins && Career.Today() is LeagueMatch { MatchManager: { Round: var round, MaxRound: var last } } && round == last) WinInStadium(visitor);
        else visitor.Use($"{Hub}/cheatBtn");
        visitor.GoOnTo(Hub);
    }
}
