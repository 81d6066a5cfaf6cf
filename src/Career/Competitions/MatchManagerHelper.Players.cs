namespace HV;

public partial class MatchManagerHelper
{
    private const int MatchMinutes = 90;

    public static void SettlePlayerInfo(CupMatchBase.MatchSettlementData data, IMatchManager competition) =>
        SettlePlayerInfo(data, competition.EnergyConsumptionPerMinutes * MatchMinutes);

    /// <summary>Tires the user's players by what the match cost them; the opponents come fresh to their next match.</summary>
    /// <param name="costPerFullFatigues">Stamina used by a player who is quite exhausted.</param>
    public static void SettlePlayerInfo(CupMatchBase.MatchSettlementData data, float costPerFullFatigues)
    {
        foreach (var player in data.inGamePlayers?.SelectMany(side => side) ?? [])
        {
            if (player.clubPlayer.TeamId == data.match.UserTeamId)
            {
                player.clubPlayer.UpdateStamina((int)(.5f + player.ingameFatigues * costPerFullFatigues));
                player.clubPlayer.OnMatchFinish();
            }
            else
            {
                player.clubPlayer.Reset();
            }
        }
        data.match.Opponent?.Reset(false);
    }
}
