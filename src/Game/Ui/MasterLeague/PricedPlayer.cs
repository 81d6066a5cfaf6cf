namespace HV;

/// <summary>An entry of a list: a player's detail card with an amount of coins.</summary>
public sealed class PricedPlayer : Component
{
    public Button button = null!;
    public GUIPlayerDetailInfo card = null!;
    public GUIPlayerCardBg price = null!;
    public Label amount = null!;

    /// <summary>The signs of what the amount is.</summary>
    public SceneObject? salary, value;

    public void Fill(ClubPlayer player, int coins, bool isMyTeam, Action? onClick)
    {
        card.UpdateUI(player, isStarter: false, isMyTeam);
        price.Fill(player.MainRating, isUIRating: false);
        amount.text = $"{coins}";
        button.onClick.Clear();
        if (onClick != null) button.onClick.Add(onClick);
    }

    public void ShowSign(bool isValue)
    {
        salary?.SetActive(!isValue);
        value?.SetActive(isValue);
    }
}
