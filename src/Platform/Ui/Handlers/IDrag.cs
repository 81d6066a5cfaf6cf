namespace Platform;

/// <summary>The pointer moved during a drag.</summary>
public interface IDrag : IPointerHandler<IDrag>
{
    void OnDrag(Pointer p);

    static void IPointerHandler<IDrag>.Call(IDrag handler, Pointer p) => handler.OnDrag(p);
}
