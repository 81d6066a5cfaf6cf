/*
 * Keeps at most one view open behind the windows. SwitchView loads the new prefab, closes the old
 * view, then clones, fills and opens the new one.
 */
namespace Common;

public sealed partial class ViewManager
{
    private readonly Stack<string> viewPath = new();
    private ViewBase? currentView;

    public string CurrentViewId { get; private set; } = ViewID.Invalid;

    public ViewBase? GetCurrentView() => currentView;

    public void SwitchView(string viewId, object? parameter = null)
    {
        if (viewId == ViewID.MainView) viewPath.Clear();
        // Loaded before the old view closes, so a missing prefab leaves that view open.
        if (ResourcesManager.Instance.LoadPrefab(baseDir + viewId) is not { } template)
        {
            Log.Error($"cant find  view  prefab:{viewId} ");
            return;
        }
        CloseCurrentView();
        // Set after CloseCurrentView, which resets the id.
        CurrentViewId = viewId;
        var copy = template.Clone(ViewRoot);
        if (copy.GetInChildren<ViewBase>() is not { } view)
        {
            Log.Error("you shoud have a script inherit from viewbase");
            copy.Destroy();
            return;
        }
        FillParent(copy);
        // Assigned before OnOpen, so code called from there already gets the new view from
        // GetCurrentView.
        currentView = view;
        view.OnOpen(parameter);
        viewPath.Push(viewId);
    }

    public void CloseCurrentView()
    {
        if (currentView == null) return;
        currentView.OnClose();
        currentView.Owner.SetActive(false);
        currentView.Owner.Destroy();
        currentView = null;
        CurrentViewId = ViewID.Invalid;
    }
}
