namespace Platform;

public interface IEndDrag
{
    void OnEndDrag(Pointer p);
}
