/*
 * Receives the end of a drag; the static Call lets generic code reach OnEndDrag.
 */
namespace Platform;

/// <summary>Released after a drag.</summary>
public interface IEndDrag : IPointerHandler<IEndDrag>
{
    void OnEndDrag(Pointer p);

    static void IPointerHandler<IEndDrag>.Call(IEndDrag handler, Pointer p) => handler.OnEndDrag(p);
}
