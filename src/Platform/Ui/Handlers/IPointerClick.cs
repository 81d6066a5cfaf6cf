namespace Platform;

public interface IPointerClick
{
    void OnPointerClick(Pointer p);
}
