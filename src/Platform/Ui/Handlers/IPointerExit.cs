namespace Platform;

public interface IPointerExit
{
    void OnPointerExit(Pointer p);
}
