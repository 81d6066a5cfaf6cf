/*
 * Stores and shows the difficulty and the match camera's distance and mode, and raises
 * OnCameraChanged so that listeners can read the new values through the getters.
 */
namespace HV;

public sealed partial class Win_Setting
{
    public SceneObject Difficulty = null!, GameViewOption = null!, CameraModeOption = null!;
    public Slider distance = null!;
    public Label dist = null!;

    /// <summary>One lit block more for each level.</summary>
    public void UpdateDifficulty(int level)
    {
        EasySave.SetInt("CommonDifficulty", level);
        // Needs at least five children, each with a "lit" of its own; level 2 lights the first
        // three.
        var marks = Difficulty.Find("value")!.Children;
        for (var i = 0; i <= HighestDifficulty; i++) marks[i].Find("lit")!.SetActive(i <= level);
    }

    /// <summary>For keys.</summary>
    public void StepDifficulty(int step) => UpdateDifficulty(Math.Clamp(GetCommonDifficulty() + step, 0, HighestDifficulty));

    /// <summary>The slider was moved. A distance that nobody touched is not stored and follows the game's own choice.</summary>
    public void UpdateGameViewSetting(float value)
    {
        // The slider's share is kept in thousandths, with the rest cut off: 0.4325 becomes 432.
        var now = (int)(value * 1000);
        if (now != GetGameViewSetting()) EasySave.SetInt("GameViewOption", now);
        ShowDistance(value);
        OnCameraChanged.Invoke();
    }

    public void UpdateCameraMode(int step)
    {
        // Step 0 keeps a valid mode but still stores it and raises the event, so ShowCamera does
        // both too.
        var mode = Store("camera_mode", Wrapped(GetCameraMode() + step, 2));
        Show(CameraModeOption, mode == 1 ? "vertical" : "parallel");
        OnCameraChanged.Invoke();
    }

    private void ShowCamera()
    {
        distance.SetQuiet(GetGameViewSetting() / 1000f);
        // The slider was set quietly, so the label is filled by a call of its own.
        ShowDistance(distance.value);
        UpdateCameraMode(0);
    }

    /// <summary>25 to 60 metres.</summary>
    private void ShowDistance(float value) => dist.text = StringLoader.Instance.GetString("metres", (int)((25 + 35 * value) * 10) / 10);
}
