namespace HV;

/// <summary>One of the two men of a proposed substitution.</summary>
public sealed class SubstitutionCard : Component
{
    public Label number = null!, name = null!;
    public SceneObject pos = null!;
    public Slider stamina = null!;

    /// <param name="place">Whose position is told.</param>
    public void Fill(InGamePlayer player, InGamePlayer place)
    {
        ClubPlayerDataConfigs.GetConfigByClubPlayer(player.clubPlayer, out var shirt);
        number.text = shirt;
        name.text = player.clubPlayer.RealName;
        GUIPlayer.UpdatePositionUI(place.clubPlayer, pos, isStarter: false);
        GUIPlayer.UpdateStaminaBar(player, stamina);
    }
}
