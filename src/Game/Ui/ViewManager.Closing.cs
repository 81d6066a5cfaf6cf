namespace Common;

public sealed partial class ViewManager
{
    private WindowBase? leadingOn;

    /// <summary>A window is still going, and the step that follows it is not taken yet. What lies below it must not get the keys.</summary>
    public bool IsBetweenSteps => leadingOn.Alive();

    /// <summary>Closes the first open window of the id; false when there is none.</summary>
    public bool CloseWindow(string windowId, bool withAnim)
    {
        var window = windows.Find(w => w.WindowId == windowId);
        if (!window.Alive()) return false;
        CloseWindow(window, withAnim);
        return true;
    }

    public void CloseWindow(WindowBase? window, bool withAnim)
    {
        if (window != null) MonoHelper.StartCoroutine(Closing(window, withAnim));
    }

    public void CloseAllWindow()
    {
        for (var i = windows.Count - 1; i >= 0; i--)
            if (i < windows.Count) CloseWindow(windows[i], true);
    }

    private IEnumerator Closing(WindowBase window, bool withAnim)
    {
        if (!windows.Remove(window)) yield break;
        var tween = withAnim && window.TweenClose.Alive() ? window.TweenClose : null;
        if (tween != null && window.LeadsOn) leadingOn = window;
        FollowTop();
        if (tween != null)
        {
            tween.Enabled = true;
            yield return new WaitReal(tween.DT);
            yield return null;
            if (leadingOn == window) leadingOn = null;
            FollowTop();
        }
        if (!window.Alive()) yield break;
        window.OnClose();
        OnWindowClose.Invoke(window.Owner.Name);
        window.Root.SetActive(false);
        window.Root.Destroy();
    }
}
