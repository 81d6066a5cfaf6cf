using System.Runtime.CompilerServices;

namespace Platform;

/// <summary>The control that keys and gamepads act on. A ring shows it until the mouse moves.</summary>
public static class Focus
{
    private static readonly ConditionalWeakTable<SceneObject, Selectable> Remembered = [];
    private static Selectable? current, marked;

    static Focus() => Loop.OnReset(static () =>
    {
        (Scope, current, marked, Blocked, Visible, MouseLeads, Moved) = (null, null, null, false, false, false, null);
        Remembered.Clear();
    });

    /// <summary>Raised when an arrow or the stick led to another control.</summary>
    public static event Action? Moved;

    /// <summary>Only controls below this object take the focus: the top window. Each finds its old focus again.</summary>
    public static SceneObject? Scope
    {
        get;
        set
        {
            if (field == value) return;
            Remember();
            field = value;
            MouseLeads = false;
            current = value != null && Remembered.TryGetValue(value, out var before) ? before : null;
            // whoever comes back with the mouse is done with what led away
            if (current != null && !Visible) current.clicked = true;
        }
    }

    /// <summary>Set during play, when keys steer players.</summary>
    public static bool Blocked { get; set; }

    public static Selectable? Current
    {
        get => current.Alive() && current.Owner.Active && IsInScope(current) ? current : null;
        set
        {
            // a window that opens may choose its control before it gets the focus
            if (value != null && !IsInScope(value)) Remember();
            current = value;
            MouseLeads = false;
            if (value != null) value.clicked = false;
        }
    }

    /// <summary>Keys or a gamepad were used last, so the focus is seen and hovering is not.</summary>
    public static bool Visible { get; set; }

    /// <summary>The user has moved the mouse since the focus came where it is.</summary>
    internal static bool MouseLeads { get; set; }

    /// <summary>The control may be hidden by the next window already.</summary>
    private static void Remember()
    {
        if (Scope != null && current.Alive() && IsInScope(current)) Remembered.AddOrUpdate(Scope, current);
    }

    internal static bool IsInScope(Component c)
    {
        if (!Scope.Alive()) return true;
        for (var o = c.Owner; o != null; o = o.Parent)
            if (o == Scope) return true;
        return false;
    }

    /// <summary>What keys act on. Where nothing has the focus, the main control gets it.</summary>
    internal static Selectable? Ensure()
    {
        if (Current == null && FocusSearch.First() is { } first) current = first;
        return Current;
    }

    /// <summary>A press of the mouse takes the focus along.</summary>
    internal static void Follow(SceneObject? pressed)
    {
        if (ControlOf(pressed) is not { } control) return;
        Current = control;
        control.clicked = MouseLeads = true;
    }

    /// <summary>Keys follow on the mouse: they begin with the control that it lights.</summary>
    /// <param name="toPress">Else with the main one: what was clicked before is done.</param>
    internal static void TakeOver(bool toPress)
    {
        if (Visible || Blocked) return;
        if (MouseLeads && ControlOf(UiInput.BelowMouse) is { mouseOnly: false } lit && IsInScope(lit)) Current = lit;
        else if (toPress && Current is { clicked: true }) current = null;
    }

    /// <summary>Moves the focus to the nearest control in a direction; the first time it only becomes visible.</summary>
    internal static void Move(Vector2 direction)
    {
        TakeOver(toPress: false);
        var from = Ensure();
        if (from != null && Visible)
        {
            if (from.OnArrow(direction)) return;
            if (FocusSearch.Next(from, direction) is { } next)
            {
                Current = next;
                next.onFocus.Invoke();
                Moved?.Invoke();
            }
        }
        Visible = true;
        if (Current is { } now) Reveal(now);
    }

    /// <summary>Tells the control that shows the focus in its own way, in place of the ring.</summary>
    internal static void ShowMark()
    {
        var now = Visible && !Blocked && Current is { focusMark: not null } control ? control : null;
        if (now == marked) return;
        if (marked.Alive()) marked.ShowFocus(false);
        now?.ShowFocus(true);
        marked = now;
    }

    private static Selectable? ControlOf(SceneObject? below) =>
        below?.GetInParents<Selectable>() is { Usable: true, backdrop: false } control ? control : null;

    private static void Reveal(Selectable control)
    {
        for (var o = control.Owner.Parent; o != null; o = o.Parent)
            if (o.Get<ScrollView>() is { IsOn: true } view) view.Reveal(control.Owner.Rect);
    }
}
