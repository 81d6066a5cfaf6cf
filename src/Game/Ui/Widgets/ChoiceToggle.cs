namespace HV;

/// <summary>One choice of a list. Pressing the chosen one again settles it.</summary>
public sealed class ChoiceToggle : Toggle
{
    public readonly UiEvent onSettle = new();

    public override void OnPointerClick(Pointer p)
    {
        if (isOn && Usable) onSettle.Invoke();
        else base.OnPointerClick(p);
    }
}
