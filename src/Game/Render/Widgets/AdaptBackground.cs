namespace HV;

/// <summary>Stretches backgrounds to the full height of a window that is not wide.</summary>
public sealed class AdaptBackground : Component
{
    private const float threshold = 1.6f;

    public RectTransform[] bg = [];

    /// <summary>As high as the window.</summary>
    public RectTransform full = null!;

    /// <summary>The window's width to its height when the last of these started; -1 before.</summary>
    public static float WH_rate { get; private set; } = -1;

    public static float screenHeight { get; private set; } = -1;

    protected override void Start()
    {
        WH_rate = (float)Loop.Host.Window.Width / Loop.Host.Window.Height;
        screenHeight = full.Size.Y;
        if (WH_rate > threshold) return;
        foreach (var rect in bg) rect.SizeDelta += new Vector2(0, screenHeight - rect.Size.Y);
    }
}
