namespace Platform;

/// <summary>The pointer came over this object or one below it.</summary>
public interface IPointerEnter : IPointerHandler<IPointerEnter>
{
    void OnPointerEnter(Pointer p);

    static void IPointerHandler<IPointerEnter>.Call(IPointerEnter handler, Pointer p) => handler.OnPointerEnter(p);
}
