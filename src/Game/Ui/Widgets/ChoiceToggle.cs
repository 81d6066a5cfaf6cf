namespace HV;

/// <summary>One choice of a list. Arrows choose the one that they lead to and Enter settles it; a first click chooses and a second one settles.</summary>
public sealed class ChoiceToggle : Toggle
{
    private readonly UiEvent onSettle = new();

    private bool clicked;

    /// <summary>The row begins anew, maybe with another choice: an earlier click counts no more.</summary>
    /// <param name="settle">Pressed when this is settled.</param>
    public void SettleBy(Button settle)
    {
        clicked = false;
        onSettle.Clear();
        onSettle.Add(settle.onClick.Invoke);
    }

    public override void OnPointerClick(Pointer p)
    {
        if (!isOn) base.OnPointerClick(p);
        else if (Usable && (p.Id < 0 || clicked)) onSettle.Invoke();
        clicked = true;
    }

    protected override void Awake() => onFocus.Add(() => isOn = true);
}
