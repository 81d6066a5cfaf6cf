namespace HV;

/// <summary>Lets a control shrink while it is pressed and click when it is used.</summary>
public sealed class ClickExtension : Component, IPointerClick, IPointerDown, IPointerUp, IPointerEnter
{
    public bool hasSFX = true, hasScale = true;

    /// <summary>What shrinks; by default the control itself.</summary>
    [Optional] public RectTransform? target;

    public float scaleRatio = .95f;

    private Selectable? selectable;
    private Vector3 localScale = Vector3.One;
    private Vector2 shift;
    private bool press;

    /// <summary>Runs when the control is clicked while it is locked.</summary>
    public Action? uninteractiveAction { get; set; }

    /// <summary>Gives all controls below an object this way of being pressed.</summary>
    public static void AddBelow(SceneObject root)
    {
        foreach (var control in root.GetAll<Selectable>())
            if (control is Button { backdrop: false } or Toggle) control.Owner.AddComponentNotExist<ClickExtension>();
    }

    public void OnPointerDown(Pointer p)
    {
        if (press) return;
        press = true;
        if (hasScale && selectable is { Usable: true }) Shrink();
    }

    public void OnPointerUp(Pointer p)
    {
        if (press) Grow();
        press = false;
    }

    public void OnPointerClick(Pointer p)
    {
        if (hasSFX) SoundEffect.Instance.Play(SoundID.ButtonClick);
        if (selectable is { Usable: false }) uninteractiveAction?.Invoke();
    }

    /// <summary>Rows that pass below the mouse while a list scrolls are silent.</summary>
    public void OnPointerEnter(Pointer p)
    {
        if (hasSFX && selectable is Button { Usable: true }) HandSounds.Hover();
    }

    protected override void Awake()
    {
        selectable = Get<Selectable>();
        target ??= Owner.Rect;
    }

    /// <summary>A control that vanishes while it is pressed comes back in its full size.</summary>
    protected override void OnDisable()
    {
        if (press) Grow();
        press = false;
    }

    /// <summary>Towards the middle, wherever the pivot lies.</summary>
    private void Shrink()
    {
        localScale = target!.LocalScale;
        shift = (new Vector2(.5f) - target.Pivot) * target.Size * (1 - scaleRatio) * new Vector2(localScale.X, localScale.Y);
        target.LocalScale = localScale * new Vector3(scaleRatio, scaleRatio, 1);
        target.AnchoredPosition += shift;
    }

    private void Grow()
    {
        if (shift == default && target!.LocalScale == localScale) return;
        target!.LocalScale = localScale;
        target.AnchoredPosition -= shift;
        shift = default;
    }
}
