/*
 * Turns a press or drag on the track into a value from 0 to 1 and places the handle through its
 * anchors. Pointer input runs through Follow into the value setter, which redraws and raises
 * onChange. A scroll view reports its own place through Show, which raises nothing, so the two
 * don't chase each other.
 */
namespace Platform;

/// <summary>Shows and moves the place of a scroll view.</summary>
public sealed class Scrollbar : Selectable, IInitDrag, IDrag
{
    private const float Shortest = 48;

    [Saved] private float current;
    private float size = 1;
    private Vector2 grip;

    /// <summary>The part that is dragged.</summary>
    public RectTransform handle = null!;

    public Direction direction = Direction.BottomToTop;

    public readonly UiEvent<float> onChange = new();

    /// <summary>From 0 to 1.</summary>
    [Template]
    public float value
    {
        get => current;
        set
        {
            var before = current;
            current = Math.Clamp(value, 0, 1);
            ShowValue();
            // Compared after clamping, so pulling on past an end raises no further event.
            if (current != before) onChange.Invoke(current);
        }
    }

    /// <summary>Brings the bar in line with its view, without an event.</summary>
    internal void Show(float place, float share)
    {
        if (current == place && size == share) return;
        (current, size) = (place, share);
        ShowValue();
    }

    public override void OnPointerDown(Pointer p)
    {
        base.OnPointerDown(p);
        // beside the handle, it jumps to the pointer
        grip = handle.Contains(p.Position) ? handle.ToLocal(p.Position) - handle.Rect.Center : Vector2.Zero;
        Follow(p);
    }

    public void OnInitDrag(Pointer p) => p.UseThreshold = false;
    public void OnDrag(Pointer p) => Follow(p);

    protected internal override void OnEnable() => ShowValue();

    private bool Horizontal => direction is Direction.LeftToRight or Direction.RightToLeft;
    private bool Grows => direction is Direction.LeftToRight or Direction.BottomToTop;
    private float Length => Horizontal ? Owner.Rect.Size.X : Owner.Rect.Size.Y;
    /// <summary>
    /// The handle is at least 48 units long: on a track of 480 its share is .1 or more. It fills a
    /// track of 48 or less, which leaves no room to drag.
    /// </summary>
    private float HandleShare => Math.Clamp(MathF.Max(size, Shortest / MathF.Max(Shortest, Length)), 0, 1);

    private void Follow(Pointer p)
    {
        if (!Usable) return;
        var at = Owner.Rect.ToLocal(p.Position) - grip - Owner.Rect.Rect.Min;
        var room = 1 - HandleShare;
        if (room <= 0 || Length <= 0) return;
        // The handle's centre travels only between half its share and 1 less that half: at .7 of
        // the length with a share of .2, (.7 - .1) / .8 gives .75.
        var share = Math.Clamp(((Horizontal ? at.X : at.Y) / Length - HandleShare / 2) / room, 0, 1);
        value = Grows ? share : 1 - share;
    }

    private void ShowValue()
    {
        if (handle == null) return;
        var from = (Grows ? current : 1 - current) * (1 - HandleShare);
        handle.AnchorMin = Horizontal ? new Vector2(from, 0) : new Vector2(0, from);
        handle.AnchorMax = Horizontal ? new Vector2(from + HandleShare, 1) : new Vector2(1, from + HandleShare);
    }
}
