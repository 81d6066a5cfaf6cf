/*
 * Lists a club's players with one amount each, and opens the sale of the player clicked. Fill sets
 * the club, career and kind of amount that FillList reads, so it must come before any refresh. The
 * switch and a completed sale both go back through FillList, which writes the rows, head count and
 * captions anew.
 */
namespace HV;

/// <summary>The squad with each player's wage or value. A click on a player leads to his sale.</summary>
public sealed class WIn_PlayerManager : MasterLeagueWindow
{
    public SceneObject list = null!;
    public GUIMasterLeagueTopBar GUIMasterLeagueTopBar = null!;
    public Button btnSwitch = null!;
    public Label playerCount = null!;

    /// <summary>Tell what the amounts are, and what the switch leads to.</summary>
    public StringID shown = null!, other = null!;

    /// <summary>
    /// True lists market values, false wages; a sale leaves it as it is.
    /// </summary>
    private bool showValue;
    private TeamsData team = null!;
    private RegionalLeague RegionalLeague = null!;

    private FinancialManager Account => RegionalLeague.financialManager!;

    public override void OnOpen(object? parameter)
    {
        KeepBanner(shown: true);
        Win_HighlightBanner.ShowBanner("playerManager", BannerPosition.Bottom);
        btnSwitch.onClick.Add(() =>
        {
            showValue = !showValue;
            FillList();
        });
    }

    public void Fill(TeamsData team, RegionalLeague career, bool showValue)
    {
        this.team = team;
        this.showValue = showValue;
        RegionalLeague = career;
        GUIMasterLeagueTopBar.Fill(team, Account);
        FillList();
    }

    public void FillList()
    {
        // Hides all rows before taking them by index, so a squad that shrinks from 20 to 19 leaves
        // no stale twentieth row.
        list.HideChilds();
        foreach (var (i, player) in team.Players.Index())
        {
            var row = ListRows.Take(list, i).Get<PricedPlayer>()!;
            row.Fill(player, showValue ? PlayerFinancialHelper.Value(player) : PlayerFinancialHelper.Wage(player), isMyTeam: false, () => TrySell(player));
            row.ShowSign(showValue);
        }
        playerCount.text = $"<size=56>{team.PlayerCount}<i>/</i></size>{TransferManager.maxPlayerCount}";
        shown.SetString(AmountName(showValue));
        other.SetString(AmountName(!showValue));
    }

    private static string AmountName(bool isValue) => isValue ? "market_value" : "player_wage";

    private void TrySell(ClubPlayer player)
    {
        // Checked before the dialog opens: any result but None shows the warning with the minimum
        // squad size, and no sale starts.
        if (RegionalLeague.ScoutManager!.CheckSellable() != GeneralScoutManager.Error.None)
        {
            Win_MasterLeagueWarning.Open("player_num_less_16", Account, TransferManager.minPlayerCount);
            return;
        }
        // The fee is the market value even while wages are listed. The callback sells first,
        // because FillList then reads the changed squad.
        ViewManager.Instance.OpenWindow<Win_SalePlayer>(WindowID.Win_SalePlayer)?.Fill(Account, player, PlayerFinancialHelper.Value(player), () =>
        {
            RegionalLeague.TransferManager!.SellPlayer(player);
            FillList();
        });
    }
}
