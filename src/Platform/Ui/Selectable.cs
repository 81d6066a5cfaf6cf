namespace Platform;

/// <summary>A control that can be hovered, pressed and focused.</summary>
public abstract class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private const float HoverLight = 1.14f, PressedLight = .84f;
    private const float FadeSeconds = .08f;
    private static readonly UiFilter Locked = new(Gray: .8f, Fade: .62f), Greyed = Locked with { Fade = 0 };
    private static readonly Color LockedGround = new(.45f, .45f, .45f, 1);

    private float light = 1;
    private bool hovered, pressed, byKey;

    /// <summary>Has the focus from a press of the mouse.</summary>
    internal bool clicked;

    public bool interactable = true;

    /// <summary>False where the owner fades its parts himself: locked, it then turns grey on a darker ground.</summary>
    public bool fadesWhenLocked = true;

    /// <summary>A surface behind other controls: it takes clicks, but never the focus, and keeps its looks.</summary>
    public bool backdrop;

    /// <summary>Keys do the same in another way; arrows pass it by.</summary>
    public bool mouseOnly;

    /// <summary>Has the focus when its window opens.</summary>
    public bool primary;

    /// <summary>Closes its window; the focus begins here only where nothing else can have it.</summary>
    public bool wayBack;

    /// <summary>Colours by which the target is multiplied; brightness changes by itself.</summary>
    public ColorBlock colors = new(Color.White, Color.White, Color.White, Color.White, Color.White);

    /// <summary>The graphic that takes the colours; by default the one on this object.</summary>
    public Graphic? target;

    /// <summary>Shown while this has the focus, in place of the ring.</summary>
    public SceneObject? focusMark;

    /// <summary>Where left, right and up lead, if not to the nearest control.</summary>
    public Selectable? toLeft, toRight, toUp;

    /// <summary>Raised when an arrow or the stick led here.</summary>
    public readonly UiEvent onFocus = new();

    /// <summary>Reacts to the user: switched on and not locked by itself or a group above.</summary>
    public bool Usable
    {
        get
        {
            if (!IsOn || !interactable) return false;
            for (var o = Owner; o != null; o = o.Parent)
                if (o.Get<CanvasGroup>() is { IsOn: true, interactable: false }) return false;
            return true;
        }
    }

    /// <summary>Wins over the real state.</summary>
    internal ControlState? Shown { get; set; }

    internal ControlState State =>
        Shown ?? (backdrop ? ControlState.Normal
            : !interactable ? ControlState.Disabled
            : pressed && (hovered || byKey) && Usable ? ControlState.Pressed
            : hovered && !Focus.Visible && Usable ? ControlState.Highlighted
            : ControlState.Normal);

    public virtual void OnPointerDown(Pointer p) => (pressed, byKey) = (true, p.Id < 0);
    public virtual void OnPointerUp(Pointer p) => pressed = false;
    public virtual void OnPointerEnter(Pointer p) => hovered = true;
    public virtual void OnPointerExit(Pointer p) => hovered = false;

    protected internal override void OnDisable() => (hovered, pressed, light) = (false, false, 1);

    /// <summary>An arrow was pressed while this has the focus; true when it was used and the focus stays.</summary>
    protected internal virtual bool OnArrow(Vector2 direction) => false;

    /// <summary>Shows or hides what stands in place of the ring.</summary>
    protected internal virtual void ShowFocus(bool on)
    {
        if (focusMark.Alive()) focusMark.SetActive(on);
    }

    /// <summary>Colours the target and says how everything below is to be seen.</summary>
    internal UiFilter Look()
    {
        var state = State;
        if ((target ?? Get<Graphic>()) is { } graphic) graphic.Tint = ColorOf(state);
        var goal = state switch
        {
            ControlState.Highlighted => HoverLight,
            ControlState.Pressed => PressedLight,
            _ => 1,
        };
        var step = Clock.Unscaled / FadeSeconds * (HoverLight - 1);
        light = Shown != null || state == ControlState.Pressed ? goal : light + Math.Clamp(goal - light, -step, step);
        if (state == ControlState.Disabled) return fadesWhenLocked ? Locked : Greyed;
        return UiFilter.None with { Light = light };
    }

    private Color ColorOf(ControlState state)
    {
        var color = state switch
        {
            ControlState.Highlighted => colors.Highlighted,
            ControlState.Pressed => colors.Pressed,
            ControlState.Disabled when !fadesWhenLocked => LockedGround,
            _ => colors.Normal, // locked controls are shown grey and faint as a whole
        };
        return new Color(color.R * colors.Multiplier, color.G * colors.Multiplier, color.B * colors.Multiplier, color.A);
    }
}
