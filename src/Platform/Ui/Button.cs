namespace Platform;

public class Button : Selectable, IPointerClick
{
    public readonly UiEvent onClick = new();

    /// <summary>Pressed while it is locked: time to say why.</summary>
    public readonly UiEvent onLockedClick = new();

    public virtual void OnPointerClick(Pointer p)
    {
        if (Usable) onClick.Invoke();
        else if (IsOn && !interactable) onLockedClick.Invoke();
    }
}
