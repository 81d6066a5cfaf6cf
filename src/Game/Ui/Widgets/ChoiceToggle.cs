namespace HV;

/// <summary>One choice of a list. Arrows choose the one that they lead to; Enter or a double click settles it.</summary>
public sealed class ChoiceToggle : Toggle
{
    public readonly UiEvent onSettle = new();

    public override void OnPointerClick(Pointer p)
    {
        if (!isOn) base.OnPointerClick(p);
        else if (Usable && (p.Id < 0 || p.IsSecond)) onSettle.Invoke();
    }

    protected override void Awake() => onFocus.Add(() => isOn = true);
}
