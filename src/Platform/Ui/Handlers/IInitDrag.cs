namespace Platform;

public interface IInitDrag
{
    void OnInitDrag(Pointer p);
}
