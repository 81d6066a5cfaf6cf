namespace Common;

/// <summary>Base of every window; the window manager opens, updates and closes it.</summary>
public abstract class WindowBase : Component, IMessageReceiver, IUpdate
{
    private readonly List<WindowBase> hiddenWindows = [];

    /// <summary>Whether the window hides everything behind it.</summary>
    public bool _IsOpaqueBg = true;

    /// <summary>Raised when the window has closed.</summary>
    public event Action? OnWindowClose;

    /// <summary>The closing animation, when the template has one.</summary>
    public Tween_Close? TweenClose { get; internal set; }

    /// <summary>The template path it was opened with.</summary>
    public string WindowId { get; internal set; } = "";

    /// <summary>The layer it was opened on.</summary>
    public SceneObject? WinParent { get; internal set; }

    /// <summary>The copy of the template that this window was found on.</summary>
    internal SceneObject Root { get; set; } = null!;

    /// <summary>Something is to happen when it has closed.</summary>
    internal bool LeadsOn => OnWindowClose != null;

    public virtual bool IsOpaqueBg
    {
        get => _IsOpaqueBg;
        set => _IsOpaqueBg = value;
    }

    /// <summary>It only shows something, and never lies over a window that waits for the user.</summary>
    public virtual bool OnlyShows => false;

    /// <summary>Opened as a cover, it has the focus whatever windows open beneath.</summary>
    public virtual bool TakesFocusAsCover => false;

    public virtual void OnOccludedByOtherWin(WindowBase other)
    {
        if (!other.IsOpaqueBg) return;
        Owner.SetActive(false);
        other.hiddenWindows.Add(this);
    }

    public virtual void RecoverFromInvisibility()
    {
        if (this.Alive() && Owner.Alive()) Owner.SetActive(true);
    }

    public virtual void OnOpen(object? parameter) { }
    public virtual void ReceiveMessage(GameMessage message) { }
    public virtual void OnUpdate(float deltaTime) { }

    /// <summary>Called each frame while this is the top window.</summary>
    public virtual void OnCurrentWindowUpdate(float deltaTime) { }

    public virtual void OnClose()
    {
        var listeners = OnWindowClose;
        // whoever still knows this window must not keep theirs in memory
        OnWindowClose = null;
        listeners?.Invoke();
        foreach (var window in hiddenWindows) window.RecoverFromInvisibility();
        hiddenWindows.Clear();
    }

    /// <summary>Whether it was opened in the stack or as a cover.</summary>
    public void Close()
    {
        if (!ViewManager.Instance.CloseCover(WindowId)) ViewManager.Instance.CloseWindow(WindowId, true);
    }

    /// <summary>Clicks the button in the next frame.</summary>
    public void DelayClick(Button button)
    {
        Run(ClickNextFrame(button));

        static IEnumerator ClickNextFrame(Button button)
        {
            yield return null;
            if (button.Alive()) button.onClick.Invoke();
        }
    }
}
