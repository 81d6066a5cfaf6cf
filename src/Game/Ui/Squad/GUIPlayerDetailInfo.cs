namespace HV;

/// <summary>A player's card with his age, his foot and his six groups. It opens beside a slot of the line-up, or stands in a list.</summary>
public sealed class GUIPlayerDetailInfo : Component
{
    private const int RightFoot = 1, LeftFoot = 2, BestBand = 95;

    public GUIPlayer guiPlayer = null!;
    public Label age = null!;

    /// <summary>The groups' names; the first child of each shows its value.</summary>
    public StringID attr1 = null!, attr2 = null!, attr3 = null!, attr4 = null!, attr5 = null!, attr6 = null!;

    public SceneObject lFoot = null!, rFoot = null!;
    public SceneObject? needHide;

    /// <summary>The slot that it was opened from; null in a list.</summary>
    public GUIFormationItem? proto { get; private set; }

    public static void SetAbilityColor(Label text, float value) => AbilityGroups.Write(text, (int)value, BestBand);

    public void UpdateUI(ClubPlayer player, bool isStarter, bool isMyTeam, GUIFormationItem? proto = null)
    {
        guiPlayer.UpdateUI(player, isStarter, isMyTeam);
        Show(player, proto);
    }

    public void UpdateUI(InGamePlayer player, bool isStarter, bool isMyTeam, GUIFormationItem? proto = null)
    {
        guiPlayer.UpdateUI(player, isStarter, isMyTeam);
        Show(player.clubPlayer, proto);
    }

    /// <summary>Whoever stands in goal is summed up as a goalkeeper.</summary>
    public void UpdatePlayerInfo(ClubPlayer player)
    {
        var isKeeper = player.position is [UIPosition.GK, ..] || player.roleInTeam == UIRole.GK;
        var names = AbilityGroups.Names(isKeeper);
        var values = player.GetHexagram(isKeeper).Shown();
        StringID[] groups = [attr1, attr2, attr3, attr4, attr5, attr6];
        foreach (var (i, group) in groups.Index())
        {
            group.SetString(names[i]);
            SetAbilityColor(group.Owner.Children[0].Get<Label>()!, values[i]);
        }
        age.text = StringLoader.Instance.GetString("player_age", player.age);
        lFoot.SetActive(player.preferredFoot == LeftFoot);
        rFoot.SetActive(player.preferredFoot == RightFoot);
    }

    /// <summary>A card whose player is dragged stays in its place, unseen.</summary>
    internal void SetSeen(bool seen)
    {
        if (Get<Button>() is { } button) button.interactable = seen;
        if (Get<CanvasGroup>() is { } group) group.alpha = seen ? 1 : 0;
    }

    private void Show(ClubPlayer player, GUIFormationItem? slot)
    {
        proto = slot;
        UpdatePlayerInfo(player);
        Owner.SetActive(true);
        needHide?.SetActive(false);
        SetSeen(true);
    }
}
