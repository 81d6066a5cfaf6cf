namespace Platform;

/// <summary>Chooses a number by dragging along its rectangle.</summary>
public class Slider : Selectable, IInitDrag, IDrag
{
    private const float Steps = 20;

    [Saved] private float current;

    public float min;
    public float max = 1;

    /// <summary>Takes whole numbers only.</summary>
    public bool whole;

    public Direction direction;

    /// <summary>The rectangle stretched from the start to the value.</summary>
    public RectTransform? fill;

    /// <summary>The rectangle that stands at the value.</summary>
    public RectTransform? handle;

    public readonly UiEvent<float> onChange = new();

    /// <summary>Raises <see cref="onChange"/> only when it changes.</summary>
    [Template]
    public float value
    {
        get => Limited(current);
        set
        {
            var before = this.value;
            SetQuiet(value);
            if (this.value != before) onChange.Invoke(this.value);
        }
    }

    public void SetQuiet(float v)
    {
        current = Limited(v);
        ShowValue();
    }

    public override void OnPointerDown(Pointer p)
    {
        base.OnPointerDown(p);
        Follow(p);
    }

    public void OnInitDrag(Pointer p) => p.UseThreshold = false;
    public void OnDrag(Pointer p) => Follow(p);

    protected internal override void OnEnable() => ShowValue();

    protected internal override bool OnArrow(Vector2 way)
    {
        var along = Axis == 0 ? way.X : way.Y;
        if (along == 0 || !Usable) return false;
        value += (Grows ? along : -along) * (whole ? 1 : (max - min) / Steps);
        return true;
    }

    private int Axis => direction is Direction.LeftToRight or Direction.RightToLeft ? 0 : 1;
    private bool Grows => direction is Direction.LeftToRight or Direction.BottomToTop;

    // before the template has set all fields, min may still lie above max
    private float Limited(float v) => MathF.Max(min, MathF.Min(max, whole ? MathF.Round(v) : v));

    private void Follow(Pointer p)
    {
        if (!Usable) return;
        // the way is that of the handle's middle
        var area = handle?.Parent as RectTransform ?? Owner.Rect;
        var at = (area.ToLocal(p.Position) - area.Rect.Min) / Vector2.Max(area.Size, Vector2.One);
        var share = Math.Clamp(Axis == 0 ? at.X : at.Y, 0, 1);
        value = min + (Grows ? share : 1 - share) * (max - min);
    }

    private void ShowValue()
    {
        var share = max > min ? (value - min) / (max - min) : 0;
        if (fill != null)
        {
            fill.AnchorMin = WithAxis(fill.AnchorMin, Grows ? 0 : 1 - share);
            fill.AnchorMax = WithAxis(fill.AnchorMax, Grows ? share : 1);
        }
        if (handle == null) return;
        handle.AnchorMin = WithAxis(handle.AnchorMin, Grows ? share : 1 - share);
        handle.AnchorMax = WithAxis(handle.AnchorMax, Grows ? share : 1 - share);
    }

    private Vector2 WithAxis(Vector2 v, float along) => Axis == 0 ? v with { X = along } : v with { Y = along };
}
