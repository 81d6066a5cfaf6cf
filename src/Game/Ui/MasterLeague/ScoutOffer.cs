namespace HV;

/// <summary>One offer of the scout: the player with his fee, where he plays and what he earns.</summary>
public sealed class ScoutOffer : Component
{
    public PricedPlayer entry = null!;
    public GUITeamIcon crest = null!;
    public Label club = null!, wage = null!;

    public void Fill(ClubPlayer player, int fee, Action onClick)
    {
        entry.Fill(player, fee, isMyTeam: false, onClick);
        crest.Fill(player.Team!, isHome: true, opp: -1);
        club.text = player.Team!.RealName;
        wage.text = $"{PlayerFinancialHelper.Wage(player)}";
    }
}
