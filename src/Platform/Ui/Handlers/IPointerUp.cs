namespace Platform;

/// <summary>Released again, wherever the pointer is by then, or taken over by a drag.</summary>
public interface IPointerUp : IPointerHandler<IPointerUp>
{
    void OnPointerUp(Pointer p);

    static void IPointerHandler<IPointerUp>.Call(IPointerUp handler, Pointer p) => handler.OnPointerUp(p);
}
