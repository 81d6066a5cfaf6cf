namespace Platform;

/// <summary>The pointer moved far enough: a drag begins.</summary>
public interface IBeginDrag : IPointerHandler<IBeginDrag>
{
    void OnBeginDrag(Pointer p);

    static void IPointerHandler<IBeginDrag>.Call(IBeginDrag handler, Pointer p) => handler.OnBeginDrag(p);
}
