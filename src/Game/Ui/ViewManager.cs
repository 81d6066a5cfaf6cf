namespace Common;

/// <summary>Opens windows by their template, stacks them, hides what an opaque one covers and closes them after their animation.</summary>
public sealed partial class ViewManager : Singleton<ViewManager>, IMessageReceiver, IUpdate
{
    public const string baseDir = "Assets/GameData/";

    private const float StackStep = 400;

    private readonly List<WindowBase> windows = [];
    private readonly List<WindowBase> covers = [];
    private readonly Dictionary<string, SceneObject?> winOriginCache = [];

    /// <summary>Raised with the name of a window's object when it has closed.</summary>
    public WindowCloseEvent OnWindowClose { get; } = new();

    /// <summary>Raised with a window's id when it is open and laid out.</summary>
    public WindowCloseEvent OnWindowOpen { get; } = new();

    public static int depth { get; set; } = 150;

    /// <summary>What keys act on while no window is open.</summary>
    public SceneObject? Ground { get; private set; }

    public bool Initialized { get; private set; }
    public bool AllowOpenWindow { get; set; }
    public int WindowCount => windows.Count;

    /// <summary>The id of the top window, empty when none is open.</summary>
    public string CurrentWindowId => GetCurrentWindow()?.WindowId ?? "";

    public WindowBase? GetCurrentWindow() => windows.Count > 0 ? windows[^1] : null;

    public T? GetWindow<T>(string winId) where T : WindowBase => windows.Find(w => w.WindowId == winId) as T;

    public bool IsWindowOpen(string winId) => windows.Exists(w => w.WindowId == winId) || covers.Exists(c => c.WindowId == winId);

    /// <summary>Also one that comes back when another has faded: what lies behind must not shine through meanwhile.</summary>
    public bool HasFullScreenWindow() => windows.Exists(static w => w.Alive() && w.IsOpaqueBg);

    public T? OpenWindow<T>(string winid, bool closeOther = false, object? parameter = null, bool onTop = false, bool alwaysMatchWidth = false)
        where T : WindowBase =>
        OpenWindow(winid, closeOther, parameter, onTop, alwaysMatchWidth) as T;

    public WindowBase? OpenWindow(string winid, bool closeOther = false, object? parameter = null, bool onTop = false, bool alwaysMatchWidth = false)
    {
        if (!AllowOpenWindow) return null;
        var root = alwaysMatchWidth ? MatchWidthRoot : onTop ? TopRoot : WinRoot;
        if (Instantiate(winid, root) is not { } window) return null;
        if (windows.Exists(w => w.WindowId == winid)) CloseWindow(winid, true);
        window.WindowId = winid;
        if (closeOther) CloseOthers(winid);
        Insert(window);
        window.OnOpen(parameter);
        if (windows.Contains(window)) Arrange(window);
        FollowTop();
        OnWindowOpen.Invoke(winid);
        return window;
    }

    /// <summary>Reads the templates now, so that opening these windows later halts nothing.</summary>
    public void Preload(params ReadOnlySpan<string> ids)
    {
        foreach (var id in ids) TemplateOf(id);
    }

    public void SetGround(SceneObject? menu)
    {
        Ground = menu;
        FollowTop();
    }

    public void OnUpdate(float deltaTime)
    {
        currentView?.OnUpdate(deltaTime);
        for (var i = 0; i < windows.Count; i++) windows[i].OnUpdate(deltaTime);
    }

    public void OnCurrentWindowUpdate(float deltaTime) => GetCurrentWindow()?.OnCurrentWindowUpdate(deltaTime);

    public void ReceiveMessage(GameMessage message)
    {
        currentView?.ReceiveMessage(message);
        for (var i = 0; i < windows.Count; i++) windows[i].ReceiveMessage(message);
    }

    private SceneObject? TemplateOf(string id)
    {
        if (!winOriginCache.TryGetValue(id, out var template))
            winOriginCache[id] = template = ResourcesManager.Instance.LoadPrefab(baseDir + id);
        return template;
    }

    /// <summary>A copy of the template on its layer; a template without a window leaves nothing behind.</summary>
    private WindowBase? Instantiate(string id, SceneObject root)
    {
        if (TemplateOf(id) is not { } template)
        {
            Log.Error($"cant find window prefab: {id}");
            return null;
        }
        var copy = template.Clone(root);
        FillParent(copy);
        if (copy.GetInChildren<WindowBase>() is { } window)
        {
            window.Root = copy;
            window.WinParent = root;
            ClickExtension.AddBelow(copy);
            return window;
        }
        Log.Error($"you shoud have a script inherit from winbase,winid: {id}");
        copy.SetActive(false);
        copy.Destroy();
        return null;
    }

    private void Insert(WindowBase opened)
    {
        var place = opened.OnlyShows ? windows.FindIndex(static w => !w.OnlyShows) : -1;
        if (place < 0) windows.Add(opened);
        else
        {
            opened.Root.SiblingIndex = windows[place].Root.SiblingIndex;
            windows.Insert(place, opened);
        }
    }

    private void CloseOthers(string winid)
    {
        foreach (var other in windows.Where(w => w.WindowId != winid).ToArray())
        {
            if (CloseWindow(other.WindowId, true)) continue;
            windows.Remove(other);
            Log.Error($"failed to close {other.WindowId}");
        }
    }

    /// <summary>Gives each window its depth, the top one nearest, and tells those behind the new one.</summary>
    private void Arrange(WindowBase opened)
    {
        for (var i = 0; i < windows.Count; i++)
        {
            var place = windows[i].Root.Rect;
            place.AnchoredPosition = Vector2.Zero;
            place.Z = -(2 * depth + StackStep * i);
        }
        // what it has opened itself by now lies before it
        foreach (var window in windows.Take(windows.IndexOf(opened)).ToArray())
            if (window.Alive() && window.Owner.Active) window.OnOccludedByOtherWin(opened);
    }

    /// <summary>Keys and gamepads act on a cover that wants them, else on the top window, else on the menu behind.</summary>
    private void FollowTop()
    {
        var top = covers.FindLast(static c => c.TakesFocusAsCover) ?? GetCurrentWindow();
        Focus.Scope = IsBetweenSteps ? leadingOn!.TweenClose!.Mask : top.Alive() ? top.Root : Ground;
    }
}
