namespace Platform;

/// <summary>Turns pointers and keys into the events of widgets.</summary>
internal static class UiInput
{
    private const int Mouse = 0;

    private static readonly Dictionary<int, PointerRouter> Routers = [];

    static UiInput() => Loop.OnReset(static () =>
    {
        Routers.Clear();
        UiHit.Behind = null;
    });

    public static void Step()
    {
        for (var i = 0; i < Canvas.All.Count; i++) Canvas.All[i].FitWindow();
        var events = Input.State.Events;
        for (var i = 0; i < events.Count; i++) Handle(events[i]);
        // things move under a still mouse too
        if (Routers.TryGetValue(Mouse, out var mouse)) mouse.LookBelow();
        FocusKeys.Step();
    }

    /// <summary>What lies under the mouse.</summary>
    internal static SceneObject? BelowMouse => Routers.TryGetValue(Mouse, out var mouse) ? mouse.Pointer.Over : null;

    /// <summary>Of two quick presses the first has led to another window, which the user has not seen yet. The second must do nothing there.</summary>
    /// <param name="pressedIn">The focus scope at the first.</param>
    internal static bool IsBlind(bool isSecond, SceneObject? pressedIn) => isSecond && pressedIn != Focus.Scope;

    private static void Handle(InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.Move:
                if (e.Place != Router(e.Code).Pointer.Position) (Focus.Visible, Focus.MouseLeads) = (false, true);
                Router(e.Code).Move(e.Place);
                break;
            case InputKind.Press:
                Press(Router(e.Code), e.IsSecond);
                break;
            case InputKind.Release:
                Release(e.Code);
                break;
            case InputKind.Wheel:
                Router(Mouse).Wheel(e.Place);
                break;
            default:
                if (InputField.Typing is { } field) field.Handle(e);
                else FocusKeys.Handle(e);
                break;
        }
    }

    private static PointerRouter Router(int finger) =>
        Routers.TryGetValue(finger, out var router) ? router : Routers[finger] = new PointerRouter(finger);

    private static void Press(PointerRouter router, bool isSecond)
    {
        Focus.Visible = false;
        if (IsBlind(isSecond, router.PressedIn)) return;
        router.Press();
        InputField.Leave(router.Pointer.Over);
        Focus.Follow(router.Pointer.Over);
    }

    private static void Release(int finger)
    {
        var router = Router(finger);
        router.Release();
        if (finger == Mouse) return;
        router.Leave();
        Routers.Remove(finger);
    }
}
