namespace HV;

/// <summary>Carries a player from one slot of the line-up to another: on a card that follows the mouse, or held by keys.</summary>
public sealed class LineUpDrag : Component
{
    private const float SwapSeconds = .25f;

    /// <summary>The pointer stays within this share of the card's size from its middle.</summary>
    private const float Grip = .3f;

    /// <summary>In units of the canvas: how near to its edge a card scrolls the bench, and how far in a second.</summary>
    private const float EdgeReach = 44, EdgeSpeed = 600;

    /// <summary>In units of the canvas: so far beside the slot passed last the card still aims at it.</summary>
    private const float Reach = 48;

    public Win_Formation window = null!;

    /// <summary>Follows the mouse in place of whoever is dragged, and brings the other man of an exchange to his new slot.</summary>
    public GUIPlayer dragProto = null!;

    private GUIFormationItem? currentDrag, covered;
    private Tween? swap;
    private bool byMouse;
    private int scrollWay;

    // in pixels
    private Vector2 offset, pointer;

    /// <summary>Where a starter stood, until his card has left that spot: among all places another one may lie there.</summary>
    private Vector2? spot;

    internal bool IsHolding => currentDrag != null;
    internal bool IsHeldByKeys => IsHolding && !byMouse;
    internal bool IsHeldByMouse => IsHolding && byMouse;

    /// <summary>No substitute may take a free place.</summary>
    internal bool OffersFreePlaces => currentDrag is { IsStarter: true };

    /// <summary>From some places he would only step back to where he stands.</summary>
    internal bool Offers(UIRole free) =>
        OffersFreePlaces && FormationTool.Settle(free, window.formation.Except([currentDrag!.UIRole]).Append(free)) != currentDrag.UIRole;

    /// <summary>With keys the first press picks him up and the second one drops him.</summary>
    internal void Press(GUIFormationItem item)
    {
        if (IsHeldByKeys)
        {
            covered = item;
            Drop();
        }
        else if (!IsHolding && PickUp(item, mouse: false))
        {
            PlayerDetailInfoViewer.Reset();
            item.ShowPicked(true);
            Aim(item);
        }
    }

    /// <summary>The focus has come to a slot.</summary>
    internal void Aim(GUIFormationItem item)
    {
        if (IsHeldByKeys) Cover(item);
    }

    internal void Begin(GUIFormationItem item, Pointer p)
    {
        PutDown();
        // the full grid may move the slot away from the hand
        var place = item.Transform.Position.AsVector2();
        var grip = place - p.Start;
        if (!PickUp(item, mouse: true)) return;
        spot = item.IsStarter ? place : null;
        var reach = dragProto.Owner.Rect.Size * Grip * Owner.GetInParents<Canvas>()!.Scale;
        offset = Vector2.Clamp(grip, -reach, reach);
        ShowCard(item, p.Position + offset);
    }

    internal void Follow(Pointer p)
    {
        if (!IsHolding || !byMouse) return;
        pointer = p.Position;
        dragProto.Transform.Position = new Vector3(pointer + offset, 0);
        CoverBelowCard();
        ScrollBench(WayAtEdge());
    }

    internal void End()
    {
        if (!byMouse) return;
        // another program took the mouse away: that is no drop
        if (Input.Focused) Drop();
        else PutDown();
    }

    /// <summary>Whoever is held stays where he was.</summary>
    internal void PutDown()
    {
        swap?.Kill(complete: true);
        covered = null;
        Drop();
    }

    /// <summary>The bench may move under a card that rests.</summary>
    protected override void Update()
    {
        if (IsHolding && byMouse) CoverBelowCard();
    }

    private bool PickUp(GUIFormationItem item, bool mouse)
    {
        window.OnSelectItem(item);
        if (!item.CanDrage || item.player == null) return false;
        swap?.Kill(complete: true);
        currentDrag = item;
        byMouse = mouse;
        window.ShowDragHint(OffersFreePlaces);
        // with keys the focus marks the aim of a substitute
        if (mouse || OffersFreePlaces)
            foreach (var other in window.AllItems) other.UpdateOriginalFormationUI();
        return true;
    }

    /// <summary>Between two slots the card aims at the one under the pointer or its own edge, else at the one it has just left.</summary>
    private void CoverBelowCard()
    {
        var middle = pointer + offset;
        var width = dragProto.Owner.Rect.Size.X * Owner.GetInParents<Canvas>()!.Scale;
        if (spot is { } place && Vector2.Distance(place, middle) > width / 2) spot = null;
        var aside = new Vector2(width / 3, 0);
        var left = covered?.DistanceTo(middle) <= Reach ? covered : null;
        Cover(spot != null ? currentDrag : SlotAt(middle) ?? SlotAt(pointer) ?? SlotAt(middle + aside) ?? SlotAt(middle - aside) ?? left);
    }

    private GUIFormationItem? SlotAt(Vector2 point)
    {
        for (var i = window.AllItems.Count - 1; i >= 0; i--)
            if (window.AllItems[i].Contains(point)) return window.AllItems[i];
        return null;
    }

    /// <summary>Lights the slot to which a drop would go now, if the rules allow it.</summary>
    private void Cover(GUIFormationItem? item)
    {
        covered = item != null && window.MayExchange(currentDrag!, item) ? item : null;
        var position = currentDrag!.player!.position[0];
        for (var i = 0; i < window.AllItems.Count; i++) window.AllItems[i].OnCovered(window.AllItems[i] == covered, position);
    }

    private void Drop()
    {
        if (currentDrag is not { } from) return;
        var target = covered;
        currentDrag = covered = null;
        ScrollBench(0);
        window.ShowDragHint(freePlaces: true);
        from.ShowPicked(false);
        HideCard(from);
        var (man, other) = (from.player, target?.player);
        if (target != null) window.ChangePosition(from, target);
        foreach (var item in window.AllItems) item.UpdateRevisedFormationUI();
        var his = window.AllItems.First(item => item.player == man);
        window.OnSelectItem(his);
        Focus.Current = his.btnSelect;
        if (his != from && other != null) ShowSwap(his, from);
    }

    private void ShowSwap(GUIFormationItem left, GUIFormationItem reached)
    {
        var card = dragProto.Transform;
        ShowCard(reached, reached.Transform.Position.AsVector2());
        var goal = card.LocalPosition;
        card.Position = left.Transform.Position;
        card.LocalScale = Vector3.One;
        swap = card.MoveTo(goal, SwapSeconds).OnDone(() => HideCard(reached));
    }

    private void ShowCard(GUIFormationItem item, Vector2 at)
    {
        dragProto.Owner.SetActive(true);
        item.ShowOn(dragProto);
        item.SetVisable(false);
        dragProto.Transform.Position = new Vector3(at, 0);
        dragProto.Transform.LocalScale = new Vector3(GUIFormationItem.PickedScale);
    }

    private void HideCard(GUIFormationItem item)
    {
        dragProto.Owner.SetActive(false);
        item.SetVisable(true);
    }

    /// <summary>1 at the bench's upper edge, -1 at its lower one, else 0.</summary>
    private int WayAtEdge()
    {
        var bench = window.LeftList.Owner.Rect;
        var at = bench.ToLocal(pointer);
        if (window.HiddenBench <= 0 || at.X < bench.Rect.Min.X || at.X > bench.Rect.Max.X) return 0;
        return at.Y > bench.Rect.Max.Y - EdgeReach ? 1 : at.Y < bench.Rect.Min.Y + EdgeReach ? -1 : 0;
    }

    private void ScrollBench(int way)
    {
        if (way == scrollWay) return;
        scrollWay = way;
        if (way == 0) window.StopScrollLeftList();
        else window.StartScrollLeftList(way * EdgeSpeed / window.HiddenBench);
    }
}
