namespace HV;

/// <summary>Puts up to two detail cards beside the slots of the line-up, so that players can be compared.</summary>
public static class PlayerDetailInfoViewer
{
    private static GUIPlayerDetailInfo? info1, info2;

    static PlayerDetailInfoViewer() => Loop.OnReset(static () => info1 = info2 = null);

    internal static bool IsAnyShown => IsShown(info1) || IsShown(info2);

    /// <summary>The cards stay inside the rectangle of their parent.</summary>
    public static void Setup(GUIPlayerDetailInfo first, GUIPlayerDetailInfo second) => (info1, info2) = (first, second);

    /// <summary>The window of these cards is gone and must not stay in memory with all that it showed.</summary>
    internal static void Forget(GUIPlayerDetailInfo first)
    {
        if (info1 == first) info1 = info2 = null;
    }

    public static GUIPlayerDetailInfo GetNextItem() =>
        (IsShown(info1) ? info2 : info1) ?? throw new InvalidOperationException("No window has given its cards.");

    public static void ShowPlayerInfo(GUIFormationItem item, ClubPlayer player, bool isStarter, bool isMyTeam)
    {
        var card = GetNextItem();
        card.UpdateUI(player, isStarter, isMyTeam, item);
        SetPos(item, card);
    }

    public static void ShowPlayerInfo(GUIFormationItem item, InGamePlayer player, bool isStarter, bool isMyTeam)
    {
        var card = GetNextItem();
        card.UpdateUI(player, isStarter, isMyTeam, item);
        SetPos(item, card);
    }

    public static void Reset()
    {
        if (IsShown(info1)) info1!.Owner.SetActive(false);
        if (IsShown(info2)) info2!.Owner.SetActive(false);
    }

    /// <summary>Puts the card of a slot away; false when it has none.</summary>
    internal static bool Hide(GUIFormationItem slot)
    {
        var card = Array.Find([info1, info2], card => IsShown(card) && card!.proto == slot);
        card?.Owner.SetActive(false);
        return card != null;
    }

    /// <summary>Over the slot; a card that would cover the other one gives way.</summary>
    public static void SetPos(GUIFormationItem src, GUIPlayerDetailInfo traget)
    {
        var card = traget.Owner.Rect;
        var slot = src.Transform.Position;
        card.Position = slot + new Vector3(Offset(src, card.InWindow.Width), 0);
        // the lowest seats of the bench lie too near the window's edge
        var (box, area) = (card.InWindow, traget.Owner.Parent!.Rect.InWindow);
        card.Position += new Vector3(Vector2.Max(Vector2.Zero, area.Min - box.Min) + Vector2.Min(Vector2.Zero, area.Max - box.Max), 0);
        if (!IsShown(info1) || !IsShown(info2)) return;
        var other = traget == info1 ? info2! : info1!;
        card.Position += new Vector3(Escape(card.InWindow, other.Owner.Rect.InWindow, area), 0);
    }

    /// <summary>The shorter way off the other card: up or down while that stays inside the area, else to the side.</summary>
    internal static Vector2 Escape(RectF card, RectF other, RectF area)
    {
        if (!other.Overlaps(card)) return Vector2.Zero;
        var dx = Shorter(other.Max.X - card.Min.X, other.Min.X - card.Max.X);
        var dy = Shorter(other.Max.Y - card.Min.Y, other.Min.Y - card.Max.Y);
        var staysInside = card.Min.Y + dy >= area.Min.Y && card.Max.Y + dy <= area.Max.Y;
        if (MathF.Abs(dy) <= MathF.Abs(dx) && staysInside) return new Vector2(0, dy);
        return new Vector2(MathF.Max(MathF.Min(dx, area.Max.X - card.Max.X), area.Min.X - card.Min.X), 0);
    }

    private static float Shorter(float forth, float back) => MathF.Abs(back) < MathF.Abs(forth) ? back : forth;

    private static bool IsShown(GUIPlayerDetailInfo? card) => card.Alive() && card.Owner.ActiveSelf;

    private static Vector2 Offset(GUIFormationItem slot, float cardWidth)
    {
        var size = slot.Owner.Rect.InWindow.Size;
        if (slot is GUIFormationBench bench) return new Vector2((bench.IsLeft ? 1.5f : .5f) * size.X - cardWidth / 2, 0);
        return slot.UIRole switch
        {
            UIRole.LS or UIRole.ST or UIRole.RS => new Vector2(0, -size.Y / 2),
            UIRole.GK => new Vector2(0, size.Y / 2),
            _ => Vector2.Zero,
        };
    }
}
