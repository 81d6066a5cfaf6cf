namespace Platform;

/// <summary>A switch, alone or as one choice of a group.</summary>
public class Toggle : Selectable, IPointerClick
{
    [Saved] private bool on;

    public ToggleGroup? group;

    /// <summary>Seen while the switch is on.</summary>
    public Graphic? check;

    /// <summary>Texts and icons that turn dark while the light plate is seen behind them.</summary>
    public List<Graphic> inked = [];

    public readonly UiEvent<bool> onChange = new();

    /// <summary>Raises <see cref="onChange"/> only when it changes. In a group the others go off, each with its own event.</summary>
    [Template]
    public bool isOn
    {
        get => on;
        set
        {
            if (on == value) return;
            SetQuiet(value);
            if (value && group is { IsOn: true }) group.SwitchOthersOff(this);
            onChange.Invoke(value);
        }
    }

    /// <summary>Sets the value without raising <see cref="onChange"/>.</summary>
    public void SetQuiet(bool value)
    {
        on = value;
        ShowCheck();
    }

    public virtual void OnPointerClick(Pointer p)
    {
        // the chosen one of a group stays on; only code may switch it off
        if (Usable && !(on && group is { IsOn: true, allowOff: false })) isOn = !isOn;
    }

    protected internal override void OnEnable()
    {
        group?.Join(this);
        ShowCheck();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        group?.Leave(this);
    }

    private void ShowCheck()
    {
        if (check.Alive()) check.Enabled = on;
        foreach (var graphic in inked)
            if (graphic.Alive()) graphic.Tint = on ? Styles.Get("ink") : Color.White;
    }
}
