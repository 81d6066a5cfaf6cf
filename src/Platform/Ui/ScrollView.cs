namespace Platform;

/// <summary>A window onto a larger content that is dragged or turned by the wheel, with elastic edges and inertia.</summary>
public class ScrollView : Component, IInitDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    public RectTransform content = null!;

    /// <summary>The visible part; by default the own rectangle.</summary>
    public RectTransform? viewport;

    public bool horizontal = true;
    public bool vertical = true;
    public ScrollMovement movement = ScrollMovement.Elastic;

    /// <summary>Seconds in which the content comes back over an edge.</summary>
    public float elasticity = .1f;

    public bool inertia = true;

    /// <summary>The share of the speed that is left after a second.</summary>
    public float deceleration = .135f;

    /// <summary>How quickly the measured speed follows a drag, per second.</summary>
    public float acceleration = 10;

    /// <summary>Units for a notch of the wheel.</summary>
    public float sensitivity = 100;

    public Scrollbar? horizontalBar;
    public Scrollbar? verticalBar;
    public readonly UiEvent<Vector2> onChange = new();

    /// <summary>The place from 0 to 1; vertically 1 is the top.</summary>
    public Vector2 Normalized { get; set; }

    /// <summary>Units per second.</summary>
    public Vector2 Velocity { get; set; }

    public virtual void OnInitDrag(Pointer p) { }
    public virtual void OnBeginDrag(Pointer p) { }
    public virtual void OnDrag(Pointer p) { }
    public virtual void OnEndDrag(Pointer p) { }
    public virtual void OnScroll(Pointer p) { }
}
