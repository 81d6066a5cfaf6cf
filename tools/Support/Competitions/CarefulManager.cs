namespace Support.Competitions;

/// <summary>Buys the offer that helps his eleven most while he can still pay the wages, and sells who is not needed.</summary>
internal sealed class CarefulManager : ClubManager
{
    private const int Starters = 11;

    /// <summary>Two for every place, as the computer's clubs have.</summary>
    private const int Needed = 2 * Starters;

    protected override void Trade(RegionalLeague career, List<(ClubPlayer Player, int Fee)> offers)
    {
        var club = career.UserTeam!;
        var spare = career.financialManager!.GetCurrentCoinNumber() - career.financialManager.GetSalary();
        var helpful = offers.Where(offer => offer.Fee + PlayerFinancialHelper.Wage(offer.Player) <= spare && BestSwap(club, offer.Player).Gain > 0);
        foreach (var (player, fee) in helpful.OrderByDescending(offer => BestSwap(club, offer.Player).Gain).Take(1)) career.ScoutManager!.Sign(player, fee);

        foreach (var substitute in Bench(club))
            if (BestSwap(club, substitute) is { Gain: > 0, Starter: var starter }) club.SwitchPlayer(starter.id, substitute.id);
        while (club.PlayerCount > Needed) career.TransferManager!.SellPlayer(LeastNeeded(club));
    }

    private static List<ClubPlayer> Bench(TeamsData club) => [.. club.Players.Skip(Starters)];

    private static (ClubPlayer Starter, int Gain) BestSwap(TeamsData club, ClubPlayer player) =>
        club.Players.Take(Starters).Select(starter => (starter, Gain: player.Rating(starter.roleInTeam) - starter.Rating())).MaxBy(static swap => swap.Gain);

    /// <summary>The weakest substitute, but not the second goalkeeper.</summary>
    private static ClubPlayer LeastNeeded(TeamsData club)
    {
        var keeper = Bench(club).Where(static player => player.position[0] == UIPosition.GK).MaxBy(static player => player.MainRating);
        return Bench(club).Where(player => player != keeper).MinBy(static player => player.MainRating)!;
    }
}
