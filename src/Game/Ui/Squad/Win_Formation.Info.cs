/*
 * Fills the panel about a single player. OnSelectItem takes him from the chosen slot,
 * UpdatePlayerInfo writes his data into the children of playerInfo, which are found by name, and
 * ShowPhoto asks for his picture. The field shown keeps who is on display, for pictures that come
 * late and for refreshing the panel.
 */
namespace HV;

public sealed partial class Win_Formation
{
    private const int LeftFoot = 2;

    /// <summary>Holds "name", "photo", "position", "foot", "stamina", "percent", "age", "height" and "weight".</summary>
    public SceneObject playerInfo = null!;

    public GUIPlayerAttr6D abilities = null!;

    /// <summary>For developers: where the engine puts him.</summary>
    public Label place = null!;

    // a photo may arrive when somebody else is shown
    private ClubPlayer? shown;

    public void OnSelectItem(GUIFormationItem selected)
    {
        // An empty slot leaves the panel with the player it showed before.
        if (selected.player is not { } player) return;
        UpdatePlayerInfo(player);
        // A seat on the bench has no place on the pitch and reads 0.00, 0.00.
        var at = selected is GUIFormationStarter starter ? starter.getPostion(IsRevised: true) : Vector2.Zero;
        place.Owner.SetActive(PlayerSetting.Cheated);
        place.text = FormattableString.Invariant($"{at.X:f2}, {at.Y:f2}");
    }

    private void UpdatePlayerInfo(ClubPlayer player)
    {
        Text("name").text = player.RealName;
        GUIPlayer.UpdatePositionUI(player, playerInfo.Find("position")!, isStarter: false);
        Text("foot").text = StringLoader.Instance.GetString(player.preferredFoot == LeftFoot ? "left_foot" : "right_foot");
        Text("age").text = $"{player.age}";
        Text("height").text = StringLoader.Instance.GetString("centimetres", player.height);
        Text("weight").text = StringLoader.Instance.GetString("kilograms", player.weight);
        var stamina = playerInfo.Find("stamina")!.Get<Slider>()!;
        if (InMatch(player) is { } inMatch) GUIPlayer.UpdateStaminaBar(inMatch, stamina);
        else GUIPlayer.UpdateStaminaBar(player, stamina, isStarter: false);
        // Read back from the slider, so the bar must be updated first. The cast cuts the fraction
        // off: .856 gives 85.
        Text("percent").text = StringLoader.Instance.Percent((int)(stamina.value * 100));
        abilities.UpdatePlayerInfo(player);
        ShowPhoto(player);
    }

    private void ShowPhoto(ClubPlayer player)
    {
        // The old photo goes at once, and shown must be set before the request because the
        // callback compares with it.
        var photo = playerInfo.Find("photo")!.Get<RawImage>()!;
        (shown, photo.texture) = (player, null);
        player.PlayerIcon.MakeImage((texture, part) =>
        {
            // If B is chosen while A's picture is under way, A's is dropped.
            if (photo.Alive() && shown == player) (photo.texture, photo.uvRect) = (texture, part);
        });
    }

    private Label Text(string name) => playerInfo.Find(name)!.Get<Label>()!;
}
