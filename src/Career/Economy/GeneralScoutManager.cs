using Srv;

namespace HV;

/// <summary>The scout: up to six players of other clubs on offer, new ones after every match, and their signing.</summary>
public sealed partial class GeneralScoutManager(RegionalLeague career, LocalArchives storer) : RegionalLeagueEventListener
{
    /// <summary>A newcomer so much better than the squad is the season's last splendid offer.</summary>
    private const int SplendidLead = 10;

    /// <summary>A computer club replaces a player by one who differs by no more.</summary>
    private const int ReplacementSpread = 3;

    private ScoutArchive archive = new();

    public enum RandomResult { Normal, Good, Bad, Splendid }
    public enum Error { None, NotEnoughMoney, NotEnoughPlayer, PlayerCountLimit }

    public RegionalLeague RegionalLeague { get; } = career;

    /// <summary>The offer stays when a match was played.</summary>
    public bool LockAutoRefresh
    {
        get => archive.LockAutoRefresh;
        set
        {
            archive.LockAutoRefresh = value;
            storer.MarkDirty();
        }
    }

    /// <summary>Somebody was signed whom the user hasn't seen in a line-up yet.</summary>
    public bool NewPlayerTip => archive.NewPlayerTip.Any(id => UserTeam.GetPlayerById(id) is { IsNewPlayer: true });

    private TeamsData UserTeam => RegionalLeague.UserTeam!;
    private FinancialManager Account => RegionalLeague.financialManager!;

    public void ClearNewPlayerTip()
    {
        if (archive.NewPlayerTip.Count > 0) storer.MarkDirty();
        archive.NewPlayerTip.Clear();
    }

    /// <summary>The offer in its order, without those who have retired since.</summary>
    public List<(ClubPlayer Player, int Fee)> GetCurrentPlayers()
    {
        List<(ClubPlayer, int)> offers = [];
        foreach (var (id, fee) in archive.CurrentPlayers)
            if (ClubOf(id)?.GetPlayerById(id) is { } player) offers.Add((player, fee));
        return offers;
    }

    public Error CheckSignable(int price)
    {
        var coins = Account.GetCurrentCoinNumber();
        if (coins < price || coins < Account.GetSalary()) return Error.NotEnoughMoney;
        return UserTeam.PlayerCount >= TransferManager.maxPlayerCount ? Error.PlayerCountLimit : Error.None;
    }

    /// <summary>Can the squad spare a player?</summary>
    public Error CheckSellable() => UserTeam.PlayerCount <= TransferManager.minPlayerCount ? Error.NotEnoughPlayer : Error.None;

    /// <summary>Ask <see cref="CheckSignable"/> first. His club buys a replacement, and so does the club that sells that one.</summary>
    public void Sign(ClubPlayer player, int price)
    {
        archive.CurrentPlayers.Remove(player.id);
        List<int> ordinary = [.. UserTeam.Players.Select(static mate => mate.MainRating).OrderDescending().Skip(SquadNeeds.Stars)];
        if (player.MainRating - ordinary.Sum() / ordinary.Count > SplendidLead) archive.SignSplendid = true;

        var seller = Move(player, UserTeam, checkStarting: false);
        player.IsNewPlayer = true;
        player.SetStartingSeason(RegionalLeague.SeasonYear);
        if (AIBuyPlayer(seller, player.MainRating) is var (second, bought)) AIBuyPlayer(second, bought.MainRating);

        Account.ConsumeCoin(ExpenseType.PlayerTransfer, price);
        archive.NewPlayerTip.Add(player.id);
        RegionalLeague.MasterLeagueLogEventManager!.LogSignPlayer(player);
    }

    /// <summary>A computer club buys a player of about this rating from another one. Null when it finds nobody.</summary>
    public (TeamsData Seller, ClubPlayer Player)? AIBuyPlayer(TeamsData buyer, int rating)
    {
        var rng = Rng.Shared;
        var range = GetPlayersByRatingRange(rating - ReplacementSpread, rating + ReplacementSpread, except: player => player.Team == buyer);
        var preferred = rng.Range(0, 2) == 0 ? range.FindAll(player => player.nationality == buyer.Nation) : range;
        if (Choose(preferred, range, rng) is not { } chosen) return null;
        return (Move(chosen, buyer, checkStarting: true), chosen);
    }

    public void OnInitialize()
    {
        archive = RegionalLeague.ScoutArchive ?? new ScoutArchive();
        if (RegionalLeague.UserTeamId <= 0) return;
        RefreshPlayerClubMap();
        foreach (var player in UserTeam.Players) player.IsNewPlayer = archive.NewPlayerTip.Contains(player.id);
    }

    public void OnChooseTeam()
    {
        RegionalLeague.SetGeneralScoutArchive(archive = new ScoutArchive());
        RefreshPlayerClubMap();
        RefreshWhenChooseTeam();
    }

    public void OnUpdateRound()
    {
        archive.NeedRefresh = true;
        storer.MarkDirty();
    }

    public void OnFinishSeason()
    {
        archive.SignSplendid = false;
        LockAutoRefresh = false;
    }

    public void OnUpdateSeason() => RefreshPlayerClubMap();
    public void OnRest() => EmptyPool();

    /// <summary>All players have learnt something.</summary>
    public void OnMatchFinish(CupMatchBase match) => RefreshPlayerClubMap();

    /// <summary>Answers the club that he leaves.</summary>
    private TeamsData Move(ClubPlayer player, TeamsData to, bool checkStarting)
    {
        var from = ClubOf(player.id) ?? throw new InvalidOperationException($"Player {player.id} has no club.");
        from.RemovePlayer(player);
        to.GainPlayer(player, checkStarting);
        UpdatePlayerClubMap(player.id, to.id);
        return from;
    }
}
