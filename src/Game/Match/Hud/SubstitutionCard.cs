namespace HV;

/// <summary>One of the two men of a proposed substitution.</summary>
public sealed class SubstitutionCard : Component
{
    public Label number = null!, name = null!;
    public Slider stamina = null!;

    public void Fill(InGamePlayer player)
    {
        ClubPlayerDataConfigs.GetConfigByClubPlayer(player.clubPlayer, out var shirt);
        number.text = shirt;
        name.text = player.clubPlayer.RealName;
        GUIPlayer.UpdateStaminaBar(player, stamina);
    }
}
