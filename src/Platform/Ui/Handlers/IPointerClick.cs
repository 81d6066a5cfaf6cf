namespace Platform;

/// <summary>Pressed and released on this object without a drag.</summary>
public interface IPointerClick : IPointerHandler<IPointerClick>
{
    void OnPointerClick(Pointer p);

    static void IPointerHandler<IPointerClick>.Call(IPointerClick handler, Pointer p) => handler.OnPointerClick(p);
}
