/*
 * Receives wheel turns; generic code reaches OnScroll through the static Call.
 */
namespace Platform;

/// <summary>The wheel was turned.</summary>
public interface IScroll : IPointerHandler<IScroll>
{
    void OnScroll(Pointer p);

    static void IPointerHandler<IScroll>.Call(IScroll handler, Pointer p) => handler.OnScroll(p);
}
