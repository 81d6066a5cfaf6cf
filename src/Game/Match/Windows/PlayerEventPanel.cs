using EngineMessages;

namespace HV;

/// <summary>A man with his card, and what he did or suffered.</summary>
public sealed class PlayerEventPanel : Component
{
    /// <summary>A scorer's banner is low and small, since he may slide on his knees behind it.</summary>
    private const float ScorerHeight = 14, ScorerScale = .68f;

    /// <summary>Below the top edge there is room for the portrait and the key that skips.</summary>
    private const float TopMargin = 112;

    public GUITeamIcon icon = null!;
    public GUIPlayer PlayerCard = null!;
    public Label name = null!, playerName = null!;

    /// <summary>The plate that tells the event in a word.</summary>
    public SceneObject Text = null!;

    public SceneObject redCard = null!, yellowCard = null!, injured = null!;

    public void Show(TeamsData team, int opp, ClubPlayer player)
    {
        Owner.SetActive(true);
        icon.Fill(team, isHome: true, opp);
        PlayerCard.UpdateUI(player, isStarter: true, isMyTeam: false);
        name.text = team.RealName;
        playerName.text = player.RealName;
        foreach (var mark in (SceneObject[])[Text, redCard, yellowCard, injured]) mark.SetActive(false);
    }

    /// <summary>For a man whom the picture shows low down.</summary>
    public void StandAtTop()
    {
        var place = Owner.Rect;
        place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(.5f, 1);
        place.AnchoredPosition = new Vector2(0, -TopMargin);
    }

    public void Mark(string text, FoulType card)
    {
        if (text.Length > 0) Text.GetInChildren<Label>()!.text = StringLoader.Instance.GetString(text);
        Text.SetActive(card == FoulType.None && text.Length > 0);
        redCard.SetActive(card == FoulType.Red);
        yellowCard.SetActive(card == FoulType.Yellow);
        if (!Text.ActiveSelf) return;
        Owner.Rect.AnchoredPosition = new Vector2(0, ScorerHeight);
        Owner.Transform.LocalScale = new Vector3(ScorerScale, ScorerScale, 1);
    }
}
