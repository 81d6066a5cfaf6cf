namespace Platform;

public interface IPointerUp
{
    void OnPointerUp(Pointer p);
}
