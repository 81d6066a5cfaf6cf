namespace Platform;

/// <summary>Shows and moves the place of a scroll view.</summary>
public sealed class Scrollbar : Selectable
{
    [Saved] private float current;

    /// <summary>The part that is dragged.</summary>
    public RectTransform handle = null!;

    public Direction direction = Direction.BottomToTop;

    /// <summary>The share of the content that is seen.</summary>
    public float size = 1;

    public readonly UiEvent<float> onChange = new();

    [Template]
    public float value
    {
        get => current;
        set => current = value;
    }
}
