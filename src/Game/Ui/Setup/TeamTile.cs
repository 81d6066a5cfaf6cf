namespace HV;

/// <summary>A team to choose, unless it is locked.</summary>
public sealed class TeamTile : Component
{
    public ChoiceToggle toggle = null!;
    public GUITeamIcon icon = null!;
    public Label teamName = null!, rating = null!;
    public SceneObject locked = null!;
    public GUIRatingStar? RatingStar;

    /// <param name="choose">Runs whenever the tile becomes the chosen one.</param>
    /// <param name="settle">Pressed when the chosen tile is pressed.</param>
    public void Show(TeamsData team, int ability, bool isLocked, Action choose, Button settle)
    {
        var shown = Player.GetUIAbilityValue(ability);
        teamName.text = team.RealName;
        rating.text = $"{shown}";
        RatingStar?.Init(shown);
        locked.SetActive(isLocked);
        icon.Owner.SetActive(!isLocked);
        if (!isLocked) icon.Fill(team, isHome: true, opp: -1);
        toggle.interactable = !isLocked;
        toggle.onChange.Clear();
        toggle.onChange.Add(on =>
        {
            if (on) choose();
        });
        toggle.SettleBy(settle);
    }
}
