namespace Platform;

/// <summary>Pressed where a drag may begin.</summary>
public interface IInitDrag : IPointerHandler<IInitDrag>
{
    void OnInitDrag(Pointer p);

    static void IPointerHandler<IInitDrag>.Call(IInitDrag handler, Pointer p) => handler.OnInitDrag(p);
}
