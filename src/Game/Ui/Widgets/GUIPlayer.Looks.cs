namespace HV;

public partial class GUIPlayer
{
    private static readonly Color Back = Color.Parse("BB1119"), Middle = Color.Parse("5DBB11"), Front = Color.Parse("11A5BB");

    /// <summary>Shows a player's main position on a badge.</summary>
    public static void UpdatePositionUI(ClubPlayer player, SceneObject position, bool isStarter)
    {
        var main = MainPosition(player);
        if (position.Get<Image>() is { } badge) badge.color = PositionColor(main);
        if (position.GetInChildren<Label>() is { } text) text.text = PositionName(main);
    }

    /// <summary>The code of a position as the user's language writes it.</summary>
    internal static string PositionName(UIPosition position) =>
        position < UIPosition.SUB ? StringLoader.Instance.GetString($"position_{position}") : position.ToString();

    internal static Color PositionColor(UIPosition position) => position switch
    {
        <= UIPosition.LWB => Back,
        <= UIPosition.AM => Middle,
        _ => Front,
    };

    /// <summary>The plate under a rating as it is shown.</summary>
    internal static string RatingPlate(int shown) => shown switch
    {
        < 60 => "playerRatingBg_75_l",
        < 70 => "playerRatingBg_75",
        < 80 => "playerRatingBg_85",
        _ => "playerRatingBg_95",
    };

    private static UIPosition MainPosition(ClubPlayer player) => player.position is [var main, ..] ? main : UIPosition.SUB;
}
