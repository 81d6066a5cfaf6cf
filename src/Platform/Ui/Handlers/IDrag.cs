namespace Platform;

public interface IDrag
{
    void OnDrag(Pointer p);
}
