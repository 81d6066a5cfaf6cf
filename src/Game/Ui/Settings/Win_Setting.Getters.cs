namespace HV;

public sealed partial class Win_Setting
{
    private const int HighestDifficulty = 4, UsualDuration = 1, UsualSpeed = 95;

    /// <summary>By plan the minutes that a match really lasts.</summary>
    private static readonly float[][] MatchDurationOption = [[2.5f, 5], [5, 5], [2, 2], [5, 5], [8, 8], [5, 5], [2.5f, 5, 8, 11]];

    /// <summary>By plan the minutes that the user reads, with stoppages.</summary>
    private static readonly int[][] MatchDurationDisplay = [[3, 6], [6, 6], [3, 3], [6, 6], [9, 9], [6, 6], [3, 6, 9, 12]];

    /// <summary>From 0 to 4.</summary>
    public static int GetCommonDifficulty() => CommonDifficulty.Value;

    /// <summary>0 asks, 1 leaves substitutions to the game, 2 to the user.</summary>
    public static int GetSubstitutionOption() => EasySave.GetInt("SubstitutionOption");

    public static int GetMatchLenghtPlant() => ABTest.MatchLenght is >= 0 and var plan && plan < MatchDurationOption.Length ? plan : 0;

    /// <summary>Minutes.</summary>
    public static float GetMatchDuration() => MatchDurationOption[GetMatchLenghtPlant()][DurationIndex];

    /// <summary>The distance of the match camera, 0 to 1000.</summary>
    public static int GetGameViewSetting() => EasySave.GetInt("GameViewOption", ABTest.CameraConfig switch { 1 => 432, 2 => 303, _ => 596 });

    /// <summary>0 looks across the pitch, 1 along it.</summary>
    public static int GetCameraMode() => EasySave.GetInt("camera_mode");

    /// <summary>0 lets the stick on the screen appear where it is touched, 1 keeps its place.</summary>
    public static int GetJoystickType() => EasySave.GetInt("JoystickType");

    public static float GetPlaySpeed() => EasySave.GetInt("PlaySpeed", UsualSpeed) / 100f;

    /// <summary>The plan may have changed since the choice was stored.</summary>
    private static int DurationIndex =>
        EasySave.GetInt("match_duration", UsualDuration) is >= 0 and var i && i < MatchDurationOption[GetMatchLenghtPlant()].Length ? i : 0;
}
