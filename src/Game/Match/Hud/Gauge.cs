namespace HV;

/// <summary>A bar that only shows a value from 0 to 1.</summary>
public sealed class Gauge : Component
{
    /// <summary>Stretched from the left end to the value.</summary>
    public RectTransform fill = null!;

    public float value
    {
        get => fill.AnchorMax.X;
        set => fill.AnchorMax = fill.AnchorMax with { X = Math.Clamp(value, 0, 1) };
    }
}
