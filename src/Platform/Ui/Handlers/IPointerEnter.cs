namespace Platform;

public interface IPointerEnter
{
    void OnPointerEnter(Pointer p);
}
