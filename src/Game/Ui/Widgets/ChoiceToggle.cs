namespace HV;

/// <summary>One choice of a list. Arrows choose the one that they lead to; pressing the chosen one settles it.</summary>
public sealed class ChoiceToggle : Toggle
{
    public readonly UiEvent onSettle = new();

    public override void OnPointerClick(Pointer p)
    {
        if (isOn && Usable) onSettle.Invoke();
        else base.OnPointerClick(p);
    }

    protected override void Awake() => onFocus.Add(() => isOn = true);
}
