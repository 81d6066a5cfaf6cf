namespace HV;

/// <summary>Steps of a flow. A window that can't be opened is passed over, so that the flow always reaches its end.</summary>
internal static class WindowChain
{
    /// <summary>Opens a window and goes on when it has closed.</summary>
    public static void Show(string window, object? parameter, Action next) => ViewManager.Instance.OpenWindow(window, parameter: parameter).Then(next);

    public static void Then(this WindowBase? window, Action next)
    {
        if (window == null) next();
        else window.OnWindowClose += next;
    }

    /// <param name="fill">Hands the window its data and the step that its button leads to.</param>
    public static void Show<T>(string window, Action<T, Action> fill, Action next) where T : WindowBase
    {
        if (ViewManager.Instance.OpenWindow<T>(window) is { } opened) fill(opened, next);
        else next();
    }
}
