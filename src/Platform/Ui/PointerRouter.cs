namespace Platform;

/// <summary>Turns the movements and presses of one pointer into events of objects.</summary>
internal sealed class PointerRouter(int id)
{
    // so far a hand trembles during a click
    private const float LeastThreshold = 8, ThresholdShare = 1 / 90f;

    private SceneObject? pressedOver;
    private HeldPlace? held;

    public Pointer Pointer { get; } = new() { Id = id };

    /// <summary>The focus scope, that is the top window, at the last press.</summary>
    public SceneObject? PressedIn { get; private set; }

    public void Move(Vector2 to)
    {
        var p = Pointer;
        p.Delta = to - p.Position;
        p.Position = to;
        if (p.Dragged == null || p.Delta == Vector2.Zero) return;
        if (!p.Dragging)
        {
            var threshold = MathF.Max(LeastThreshold, Loop.Host.Window.Height * ThresholdShare);
            if (p.UseThreshold && Vector2.Distance(p.Start, to) < threshold) return;
            BeginDrag();
        }
        p.Forward<IDrag>(p.Dragged);
    }

    public void Press()
    {
        var p = Pointer;
        LookBelow();
        (p.Start, p.Delta, p.UseThreshold, p.Dragging) = (p.Position, Vector2.Zero, true, false);
        pressedOver = p.Over;
        PressedIn = Focus.Scope;
        p.Clicked = UiHit.Handler<IPointerClick>(p.Over);
        p.Pressed = UiHit.Handler<IPointerDown>(p.Over) ?? p.Clicked;
        p.Dragged = UiHit.Handler<IDrag>(p.Over);
        held = p.Clicked is { } control ? new HeldPlace(control) : null;
        p.Forward<IPointerDown>(p.Pressed);
        p.Forward<IInitDrag>(p.Dragged);
    }

    /// <summary>The order is fixed: up, click, end of the drag.</summary>
    public void Release()
    {
        var p = Pointer;
        LookBelow();
        held = null;
        var (pressed, clicked, dragged) = (p.Pressed, p.Clicked, p.Dragging ? p.Dragged : null);
        p.Forward<IPointerUp>(pressed);
        if (!p.Dragging && p.Over == pressedOver) OpenLink();
        if (clicked is { Active: true } && UiHit.Handler<IPointerClick>(p.Over) == clicked) p.Forward<IPointerClick>(clicked);
        p.Forward<IEndDrag>(dragged);
        (p.Pressed, p.Clicked, p.Dragged, p.Dragging) = (null, null, null, false);
        pressedOver = null;
    }

    public void Wheel(Vector2 notches)
    {
        LookBelow();
        Pointer.Scroll = notches;
        Pointer.Forward<IScroll>(UiHit.Handler<IScroll>(Pointer.Over));
        Pointer.Scroll = Vector2.Zero;
    }

    /// <summary>Finds what lies below the pointer now, and tells what it left and entered.</summary>
    public void LookBelow() => MoveOver(UiHit.At(Pointer.Position, held));

    /// <summary>The pointer is gone.</summary>
    public void Leave() => MoveOver(null);

    private void BeginDrag()
    {
        var p = Pointer;
        p.Dragging = true;
        (p.Clicked, held) = (null, null);
        // nothing of the way was told yet
        p.Delta = p.Position - p.Start;
        if (p.Pressed != p.Dragged)
        {
            p.Forward<IPointerUp>(p.Pressed);
            p.Pressed = null;
        }
        p.Forward<IBeginDrag>(p.Dragged);
    }

    private void OpenLink()
    {
        if (Pointer.Over?.Get<Label>() is { } label && label.LinkAt(Pointer.Position) is { } link) label.onLink.Invoke(link);
    }

    private void MoveOver(SceneObject? now)
    {
        var before = Pointer.Over;
        if (now == before) return;
        Pointer.Over = now;
        for (var o = before; o != null && !Holds(o, now); o = o.Parent) Pointer.Forward<IPointerExit>(o);
        for (var o = now; o != null && !Holds(o, before); o = o.Parent) Pointer.Forward<IPointerEnter>(o);
    }

    private static bool Holds(SceneObject parent, SceneObject? o)
    {
        for (; o != null; o = o.Parent)
            if (o == parent) return true;
        return false;
    }
}
