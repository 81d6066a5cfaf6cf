namespace HV;

/// <summary>The card of a player: face, position, rating, form, stamina and what keeps him from playing.</summary>
public sealed partial class GUIPlayer : Component
{
    /// <summary>The badge with his main position.</summary>
    public SceneObject position = null!;

    public Label name = null!;
    public Slider staminaBar = null!;

    /// <summary>Stands on the plate that shows how good the number is.</summary>
    public Label rating = null!;

    public Image stateIcon = null!;
    public RawImage? icon;
    public SceneObject redCard = null!, yellowCard = null!, iconInjure = null!;

    /// <summary>Covers a player who can't be chosen.</summary>
    public SceneObject? mask;

    public SceneObject? StateBg;
    public GUIPlayerCardBg? PlayerCardBg;
    public Label? ageText;

    // a portrait may arrive when the card shows somebody else already
    private ClubPlayer? shown;

    /// <param name="isStarter">Rates him in his role, not at his main position.</param>
    /// <param name="isMyTeam">Only the own players' form is known.</param>
    public void UpdateUI(ClubPlayer player, bool isStarter, bool isMyTeam)
    {
        shown = player;
        redCard.SetActive(player.RedCard > 0);
        yellowCard.SetActive(player.YellowCard > 0 && player.RedCard == 0);
        iconInjure.SetActive(player.IsInjury);
        UpdatePositionUI(player, position, isStarter);
        name.text = player.RealName;
        UpdateStaminaBar(player, staminaBar, isStarter);
        ShowRating(player, isStarter);
        ShowState(player, isMyTeam);
        if (Owner.Find("flag")?.Get<Image>() is { } flag) flag.sprite = TeamsProto.GetNationIcon(player.nationality);
        ShowPhoto(player);
    }

    public void UpdateUI(InGamePlayer player, bool isStarter, bool isMyTeam)
    {
        UpdateUI(player.clubPlayer, isStarter, isMyTeam);
        UpdateStaminaBar(player, staminaBar);
    }

    /// <summary>Shows the age in place of the form.</summary>
    public void SetAge(int age)
    {
        if (ageText != null)
        {
            ageText.text = age.ToString();
            ageText.Owner.SetActive(true);
        }
        stateIcon.Owner.SetActive(false);
    }

    public void SetMaskVisable(bool visable) => mask?.SetActive(visable);

    private void ShowRating(ClubPlayer player, bool isStarter)
    {
        var main = player.Rating(UIRole.SUB);
        var value = Player.GetUIAbilityValue(isStarter ? player.Rating() : main);
        rating.text = value.ToString();
        if (rating.Owner.Parent?.Get<Image>() is { } plate) plate.sprite = GUICommonListItem.GetSpriteFromCache(RatingPlate(value));
        PlayerCardBg?.Fill(main, isUIRating: false);
    }

    private void ShowState(ClubPlayer player, bool isMyTeam)
    {
        stateIcon.sprite = GUICommonListItem.GetSpriteFromCache($"playerstate_{player.playerState}");
        stateIcon.Owner.SetActive(isMyTeam);
        StateBg?.SetActive(isMyTeam);
    }

    private void ShowPhoto(ClubPlayer player)
    {
        if (icon != null) icon.texture = null;
        player.PlayerIcon.MakeImage((texture, part) =>
        {
            if (!icon.Alive() || shown != player) return;
            (icon.texture, icon.uvRect) = (texture, part);
        });
    }
}
