namespace HV;

/// <summary>A stick on the screen.</summary>
public abstract class Joystick : Component, IPointerDown, IInitDrag, IDrag, IPointerUp
{
    // degrees from straight up within which one axis of a snapped stick rests
    private const float Straight = 22.5f, Level = 67.5f;

    /// <summary>In radiuses of the base.</summary>
    private const float FarPush = 1.35f;

    private float handleRange = 1, deadZone;

    /// <summary>The hand was down already when the stick appeared, so no event tells of it.</summary>
    private bool early;

    /// <summary>The base and the knob on it.</summary>
    public RectTransform background = null!, handle = null!;

    /// <summary>How far the knob goes, in radiuses of its base.</summary>
    public float HandleRange { get => handleRange; set => handleRange = MathF.Abs(value); }

    /// <summary>Smaller pushes count as none.</summary>
    public float DeadZone { get => deadZone; set => deadZone = MathF.Abs(value); }

    public AxisOptions AxisOptions { get; set; }
    public bool SnapX { get; set; }
    public bool SnapY { get; set; }

    protected RectTransform baseRect { get; private set; } = null!;

    /// <summary>The hand is so far beyond the base that the player shall sprint: a mouse can't hold a button meanwhile.</summary>
    public bool PushedFar { get; private set; }

    /// <summary>Each part from -1 to 1, right and up positive.</summary>
    protected Vector2 input { get; set; }

    public float Horizontal => SnapX ? SnapFloat(input.X, AxisOptions.Horizontal) : input.X;
    public float Vertical => SnapY ? SnapFloat(input.Y, AxisOptions.Vertical) : input.Y;
    public Vector2 Direction => new(Horizontal, Vertical);

    public void OnPointerDown(Pointer p)
    {
        early = false;
        Grip(p.Position);
    }

    public void OnInitDrag(Pointer p) => p.UseThreshold = false;

    public void OnDrag(Pointer p) => Follow(p.Position);

    public void OnPointerUp(Pointer p) => LetGo();

    protected virtual void Grip(Vector2 hand) => Follow(hand);

    private void Follow(Vector2 hand)
    {
        var radius = background.Size / 2;
        var centre = background.Position;
        input = (hand - new Vector2(centre.X, centre.Y)) / (radius * MathF.Max(.001f, background.World.M11));
        if (AxisOptions == AxisOptions.Horizontal) input = input with { Y = 0 };
        if (AxisOptions == AxisOptions.Vertical) input = input with { X = 0 };
        var length = input.Length();
        PushedFar = length > FarPush;
        HandleInput(length, length > 0 ? input / length : Vector2.Zero, radius);
        handle.AnchoredPosition = input * radius * handleRange;
    }

    protected virtual void HandleInput(float magnitude, Vector2 normalised, Vector2 radius)
    {
        if (magnitude <= deadZone) input = Vector2.Zero;
        else if (magnitude > 1) input = normalised;
    }

    /// <summary>Where the base has to be for its middle to lie at a point of the window.</summary>
    protected Vector2 ScreenPointToAnchoredPosition(Vector2 point) => baseRect.ToLocal(point) + (baseRect.Pivot - background.AnchorMax) * baseRect.Size;

    protected virtual void LetGo()
    {
        input = handle.AnchoredPosition = Vector2.Zero;
        PushedFar = false;
    }

    protected override void Awake()
    {
        baseRect = Owner.Rect;
        handle.AnchorMin = handle.AnchorMax = handle.Pivot = background.Pivot = new Vector2(.5f);
        handle.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Who waits with his hand down for a set piece to be taken steers at once.</summary>
    protected override void OnEnable()
    {
        early = Input.Touches is [var touch] && Owner.Rect.Contains(touch.Start);
        if (!early) return;
        Grip(Input.Touches[0].Start);
        Follow(Input.Touches[0].Position);
    }

    protected override void Update()
    {
        if (!early) return;
        early = Input.Touches.Count > 0;
        if (early) Follow(Input.Touches[0].Position);
        else LetGo();
    }

    /// <summary>A stick that vanishes under the finger rests.</summary>
    protected override void OnDisable() => LetGo();

    private float SnapFloat(float value, AxisOptions axis)
    {
        if (value == 0) return 0;
        if (AxisOptions != AxisOptions.Both) return MathF.Sign(value);
        var fromUp = MathF.Abs(MathF.Atan2(input.X, input.Y)) * 180 / MathF.PI;
        var rests = axis == AxisOptions.Horizontal ? fromUp is < Straight or > 180 - Straight : fromUp is > Level and < 180 - Level;
        return rests ? 0 : MathF.Sign(value);
    }
}
