namespace HV;

public sealed partial class Win_Formation
{
    private const int LeftFoot = 2;

    /// <summary>Holds "name", "position", "foot", "stamina", "percent", "age", "height" and "weight".</summary>
    public SceneObject playerInfo = null!;

    public GUIPlayerAttr6D abilities = null!;

    private void UpdatePlayerInfo(ClubPlayer player)
    {
        Text("name").text = player.RealName;
        GUIPlayer.UpdatePositionUI(player, playerInfo.Find("position")!, isStarter: false);
        Text("foot").text = StringLoader.Instance.GetString(player.preferredFoot == LeftFoot ? "left_foot" : "right_foot");
        Text("age").text = $"{player.age}";
        Text("height").text = $"{player.height}";
        Text("weight").text = $"{player.weight}";
        var stamina = playerInfo.Find("stamina")!.Get<Slider>()!;
        if (InMatch(player) is { } inMatch) GUIPlayer.UpdateStaminaBar(inMatch, stamina);
        else GUIPlayer.UpdateStaminaBar(player, stamina, isStarter: false);
        Text("percent").text = $"{(int)(stamina.value * 100)} %";
        abilities.UpdatePlayerInfo(player);
    }

    private Label Text(string name) => playerInfo.Find(name)!.Get<Label>()!;
}
