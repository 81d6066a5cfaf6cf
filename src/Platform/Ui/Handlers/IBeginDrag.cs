namespace Platform;

public interface IBeginDrag
{
    void OnBeginDrag(Pointer p);
}
