namespace HV;

public sealed partial class Win_Formation
{
    /// <summary>Follows the mouse in place of whoever is dragged.</summary>
    public GUIPlayer dragProto = null!;

    private Action? OnFormationChange;

    /// <summary>The eleven when the window opened.</summary>
    private List<ClubPlayer> before = [];

    private GUIFormationItem? held;

    internal InGamePlayer? InMatch(ClubPlayer player) => ingameTacticsData?.inGamePlayers.GetValueOrDefault(player.id);

    /// <summary>He is on his way onto the pitch or off it.</summary>
    internal bool Changes(ClubPlayer player) => ingameTacticsData is { } match && ShowsOwnTeam
        && (before.Contains(player) != IsStarter(player) || match.UserPendingInPlayer.Contains(player.id) || match.UserPendingOutPlayer.Contains(player.id));

    /// <summary>Whether he may play on, or come on.</summary>
    internal bool CanPlay(ClubPlayer player)
    {
        if (player.RedCard > 0 || player.IsInjury) return false;
        if (ingameTacticsData is not { } match || !ShowsOwnTeam || IsStarter(player) || before.Contains(player)) return true;
        return InMatch(player) is { switchable: true } && !match.UserPendingOutPlayer.Contains(player.id) && ChangesWith(match) < IngameTacticsData.limit;
    }

    internal void Press(GUIFormationItem item)
    {
        if (held != null) Drop(item);
        else PickUp(item);
    }

    /// <summary>The goalkeeper stays where he is; others can be put in his place.</summary>
    internal void PickUp(GUIFormationItem item)
    {
        if (item.player is not { } player) return;
        UpdatePlayerInfo(player);
        if (!ShowsOwnTeam || item.UIRole == UIRole.GK || player.RedCard > 0 || item.UIRole == UIRole.SUB && !CanPlay(player)) return;
        held?.ShowPicked(false);
        held = item;
        item.ShowPicked(true);
        ArrangeStarters();
    }

    /// <summary>Lets the picture of a dragged player follow the mouse.</summary>
    internal void Drag(Pointer p)
    {
        if (held is not { player: { } player }) return;
        var card = dragProto.Owner;
        if (!card.ActiveSelf)
        {
            card.SetActive(true);
            dragProto.UpdateUI(player, held.UIRole != UIRole.SUB, isMyTeam: true);
        }
        card.Rect.AnchoredPosition = ((RectTransform)card.Rect.Parent!).ToLocal(p.Position);
    }

    /// <param name="target">None puts him back.</param>
    internal void Drop(GUIFormationItem? target)
    {
        if (held is not { player: { } player } from) return;
        from.ShowPicked(false);
        held = null;
        if (target != null && target != from && Allows(from, target)) Exchange(from, target);
        UpdateUI(currentTeam);
        UpdatePlayerInfo(player);
        Focus.Current = starterList.Children.Concat(subList.Children).Select(static place => place.Get<GUIFormationItem>()!).FirstOrDefault(item => item.player == player)?.btnSelect;
    }

    private bool IsStarter(ClubPlayer player) => player.roleInTeam != UIRole.SUB;

    private int ChangesWith(IngameTacticsData match) =>
        match.UserSubstitutionsCounter + match.UserPendingInPlayer.Count + myTeam.Players.Take(StarterCount).Except(before).Count();

    /// <summary>A free place is for starters. In a match only somebody from the bench replaces the goalkeeper, and nobody who was sent off is replaced.</summary>
    private bool Allows(GUIFormationItem from, GUIFormationItem target)
    {
        var changes = (from.UIRole == UIRole.SUB) != (target.UIRole == UIRole.SUB);
        if (target.player is not { } other) return from.UIRole != UIRole.SUB;
        if (ingameTacticsData == null) return true;
        if (target.UIRole == UIRole.GK && !changes) return false;
        return !changes || other.RedCard == 0 && (target.UIRole != UIRole.SUB || CanPlay(other));
    }

    private void Exchange(GUIFormationItem from, GUIFormationItem target)
    {
        var (one, other) = (from.player!.id, target.player?.id ?? LineUpSlot.Free);
        myTeam.formationInUse =
        [
            .. myTeam.formationInUse.Select(slot =>
                slot.PlayerId == one ? other == LineUpSlot.Free ? slot with { Role = target.UIRole } : slot with { PlayerId = other }
                : slot.PlayerId == other ? slot with { PlayerId = one } : slot).OrderBy(static slot => slot.Role),
        ];
        OnFormationChange?.Invoke();
    }
}
