namespace Platform;

public interface IPointerDown
{
    void OnPointerDown(Pointer p);
}
