namespace HV;

/// <summary>A player in the list of the squad's growth.</summary>
public sealed class GrowthItem : Component
{
    public Toggle toggle = null!;
    public GUIPlayer PlayerCard = null!;
    public SceneObject up = null!, down = null!;

    /// <param name="trend">Above 0 when he became better, below when worse.</param>
    public void Fill(ClubPlayer player, int trend, Action onChosen)
    {
        PlayerCard.UpdateUI(player, isStarter: false, isMyTeam: true);
        PlayerCard.SetAge(player.age);
        up.SetActive(trend > 0);
        down.SetActive(trend < 0);
        toggle.onFocus.Add(() => toggle.isOn = true);
        toggle.onChange.Add(isOn =>
        {
            if (isOn) onChosen();
        });
    }
}
