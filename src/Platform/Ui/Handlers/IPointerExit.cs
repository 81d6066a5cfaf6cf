namespace Platform;

/// <summary>The pointer left this object and all below it.</summary>
public interface IPointerExit : IPointerHandler<IPointerExit>
{
    void OnPointerExit(Pointer p);

    static void IPointerHandler<IPointerExit>.Call(IPointerExit handler, Pointer p) => handler.OnPointerExit(p);
}
