namespace Platform;

public interface IScroll
{
    void OnScroll(Pointer p);
}
