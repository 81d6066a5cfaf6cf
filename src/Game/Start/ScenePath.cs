namespace HV;

/// <summary>The fixed scenes by their paths below Assets.</summary>
public static class ScenePath
{
    public const string MainMenu = "Scenes/UI/Lobby";
    public const string GenProfilePic = "Scenes/UI/GenProfilePic";
    public const string TrophyRoom = "Scenes/TrophyRoom/TrophyRoom";
    public const string GenTrophyPic = "Scenes/UI/GenTrophyPic";
    public const string prizeTimeline = "Timeline/prize/prize";
}
