namespace Common;

/// <summary>Lets a window's panel sink and shrink away. The window manager switches it on and waits for it.</summary>
public class Tween_Close : Component
{
    /// <summary>Seconds that closing takes.</summary>
    public float DT = .15f;

    private bool counted;

    /// <summary>How many windows are closing right now.</summary>
    public static int ActiveRef { get; private set; }

    /// <summary>Takes the clicks while the window goes; it holds no control.</summary>
    internal SceneObject Mask { get; private set; } = null!;

    protected Image? parentBg { get; private set; }

    static Tween_Close() => Loop.OnReset(static () => ActiveRef = 0);

    protected override void Awake()
    {
        if (Owner.Parent?.Get<WindowBase>() is not { } window)
        {
            Destroy();
            return;
        }
        window.TweenClose = this;
        Enabled = false;
        Mask = new SceneObject("CloseMask", window.Owner, ui: true);
        Mask.SetActive(false);
        Mask.Rect.Fill();
        Mask.Add<Image>().color = new Color(1, 1, 1, 0);
        parentBg = window.Get<Image>();
    }

    protected override void OnEnable()
    {
        if (Mask == null) return;
        ActiveRef++;
        counted = true;
        Mask.SetActive(true);
        Run(DelayClose());
    }

    protected override void OnDestroy()
    {
        if (counted && ActiveRef > 0) ActiveRef--;
    }

    protected virtual IEnumerator DelayClose()
    {
        yield return null;
        var panel = Owner.Rect;
        var sink = .34f * ScreenHeight(panel);
        panel.MoveTo(panel.AnchoredPosition - new Vector2(0, sink), DT).Ease(Ease.InBack);
        panel.ScaleTo(0, DT).Ease(Ease.InBack);
        parentBg?.FadeTo(0, DT);
    }

    /// <summary>The window's height in the units of a rectangle.</summary>
    internal static float ScreenHeight(RectTransform rect) =>
        Loop.Host.Window.Height / (rect.Owner.GetInParents<Canvas>()?.Scale ?? 1);
}
