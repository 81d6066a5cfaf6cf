namespace Platform;

public class Button : Selectable, IPointerClick
{
    public readonly UiEvent onClick = new();

    public virtual void OnPointerClick(Pointer p)
    {
        if (Usable) onClick.Invoke();
    }
}
