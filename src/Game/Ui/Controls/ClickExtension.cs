namespace HV;

/// <summary>Lets a control shrink while it is pressed and click when it is used.</summary>
public sealed class ClickExtension : Component, IPointerClick, IPointerDown, IPointerUp, IPointerEnter
{
    public bool hasSFX = true, hasScale = true;

    /// <summary>What shrinks; by default the control itself.</summary>
    [Optional] public RectTransform? target;

    public float scaleRatio = .95f;

    private Selectable? selectable;
    private (Vector3 Scale, Vector2 Place) full, small;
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
        if (press || !hasScale || selectable is not { Usable: true }) return;
        press = true;
        Shrink();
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
        full = (target!.LocalScale, target.AnchoredPosition);
        var shift = (new Vector2(.5f) - target.Pivot) * target.Size * (1 - scaleRatio) * new Vector2(full.Scale.X, full.Scale.Y);
        small = (full.Scale * new Vector3(scaleRatio, scaleRatio, 1), full.Place + shift);
        (target.LocalScale, target.AnchoredPosition) = small;
    }

    /// <summary>What something else has changed meanwhile stays: it may have been on its way to full size when the press came.</summary>
    private void Grow()
    {
        if (target!.LocalScale == small.Scale) target.LocalScale = full.Scale;
        if (target.AnchoredPosition == small.Place) target.AnchoredPosition = full.Place;
    }
}
