namespace Common;

/// <summary>Closes its window by the back key or, for a dialog, a click beside its panel.</summary>
public sealed class WindowCloseSelf : Component
{
    /// <summary>Nothing closes a window in its first moments, or the click that opened it might.</summary>
    private const float DT = .2f;

    private WindowBase? window;
    private Button? own, closeBtn;
    private float dt;

    /// <summary>This button's click closes the window instead.</summary>
    public void SetCloseBtn(Button button) => closeBtn = button;

    protected override void OnEnable()
    {
        window = Get<WindowBase>();
        own = Get<Button>();
        if (own == null || window is { IsOpaqueBg: true }) return;
        own.onClick.Add(CloseNow);
        // clicks on the panel end there and don't reach the button behind it
        if (Owner.Children.Count > 0) Owner.Children[0].AddComponentNotExist<EventTrigger>();
    }

    protected override void OnDisable() => own?.onClick.Remove(CloseNow);

    protected override void Update()
    {
        dt += Clock.Unscaled;
        if (window == null || own == null || ViewManager.Instance.CurrentWindowId != window.WindowId) return;
        if (!BackKey.Take()) return;
        HandSounds.Back();
        CloseNow();
    }

    private void CloseNow()
    {
        if (dt < DT) return;
        if (closeBtn.Alive()) closeBtn.onClick.Invoke();
        else ViewManager.Instance.CloseWindow(window, true);
    }
}
