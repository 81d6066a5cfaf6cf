namespace Platform;

/// <summary>Catches the pointer and raises events that templates bind.</summary>
public sealed class EventTrigger : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    public readonly UiEvent onDown = new();
    public readonly UiEvent onUp = new();
    public readonly UiEvent onClick = new();
    public readonly UiEvent onEnter = new();
    public readonly UiEvent onExit = new();
    public readonly UiEvent onBeginDrag = new();
    public readonly UiEvent onDrag = new();
    public readonly UiEvent onEndDrag = new();

    public void OnPointerDown(Pointer p) => onDown.Invoke();
    public void OnPointerUp(Pointer p) => onUp.Invoke();
    public void OnPointerClick(Pointer p) => onClick.Invoke();
    public void OnPointerEnter(Pointer p) => onEnter.Invoke();
    public void OnPointerExit(Pointer p) => onExit.Invoke();
    public void OnBeginDrag(Pointer p) => onBeginDrag.Invoke();
    public void OnDrag(Pointer p) => onDrag.Invoke();
    public void OnEndDrag(Pointer p) => onEndDrag.Invoke();
}
