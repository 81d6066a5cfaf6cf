/*
 * Receives presses; the static Call turns a generic pointer event into OnPointerDown.
 */
namespace Platform;

/// <summary>Pressed on this object.</summary>
public interface IPointerDown : IPointerHandler<IPointerDown>
{
    void OnPointerDown(Pointer p);

    static void IPointerHandler<IPointerDown>.Call(IPointerDown handler, Pointer p) => handler.OnPointerDown(p);
}
