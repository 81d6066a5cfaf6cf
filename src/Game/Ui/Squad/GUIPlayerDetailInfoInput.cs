/*
 * Hands the card's pointer events on to the slot in its proto, so that the slot does the dragging
 * while the card is merely made unseen. A click closes the card and also ends a drag that is still
 * running.
 */
namespace HV;

/// <summary>On a card that covers its slot: a click puts the card away, a drag moves the slot's player.</summary>
public sealed class GUIPlayerDetailInfoInput : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    public GUIPlayerDetailInfo target = null!;

    private bool dragging;

    private GUIFormationItem? Draggable => target.proto is { isMyTeam: true, UIRole: not UIRole.GK } slot ? slot : null;

    public void OnBeginDrag(Pointer p)
    {
        if (Draggable is not { } slot) return;
        // The cards are not reset yet; OnEndDrag does that once the slot is done.
        slot.OnBeginDrag(p, resetPlayerDetailInfo: false);
        target.SetSeen(false);
        dragging = true;
    }

    public void OnDrag(Pointer p) => Draggable?.OnDrag(p);

    public void OnEndDrag(Pointer p)
    {
        if (Draggable is not { } slot) return;
        slot.OnEndDrag(p);
        target.SetSeen(true);
        PlayerDetailInfoViewer.Reset();
        dragging = false;
    }

    public void OnPointerClick(Pointer p)
    {
        if (target.proto == null) return;
        target.Owner.SetActive(false);
        if (dragging) OnEndDrag(p);
    }
}
