namespace Support.Competitions;

/// <summary>Loses every match and buys the dearest offer.</summary>
internal sealed class RecklessManager : ClubManager
{
    public override (int User, int Opponent)? Score => (0, 1);

    protected override void Trade(RegionalLeague career, List<(ClubPlayer Player, int Fee)> offers)
    {
        foreach (var (player, fee) in offers.OrderByDescending(static offer => offer.Fee).Take(1)) career.ScoutManager!.Sign(player, fee);
    }
}
