namespace Platform;

public class Slider : Selectable
{
    [Saved] private float current;

    public float min;
    public float max = 1;
    public bool whole;
    public Direction direction;

    /// <summary>The rectangle stretched from the start to the value.</summary>
    public RectTransform? fill;

    /// <summary>The rectangle whose anchors stand at the value.</summary>
    public RectTransform? handle;

    public readonly UiEvent<float> onChange = new();

    [Template]
    public float value
    {
        get => current;
        set => current = value;
    }

    public void SetQuiet(float v) => current = v;
}
