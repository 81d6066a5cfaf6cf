namespace HV;

/// <summary>Switches for developers who measure the game.</summary>
public sealed class Profiler : Singleton<Profiler>
{
    private const int HighestLevel = 4;

    public bool StopUpdateAnimation { get; set; }

    public void DisablePlayerAnimation() => StopUpdateAnimation = true;
    public void EnableUpdatePlayerAnimation() => StopUpdateAnimation = false;

    /// <summary>The picture is drawn at most this large. The window keeps its size, and a full screen stays one.</summary>
    public void SwitchResolution(int width, int height)
    {
        var window = Loop.Host.Window;
        QualitySettings.RenderScale = MathF.Min((float)width / window.Width, (float)height / window.Height);
    }

    public void SetGraphicLevel(int level) => AutoGraphicQuality.SetQualityLevel(Math.Clamp(level, 0, HighestLevel));
}
