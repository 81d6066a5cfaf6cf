namespace HV;

public sealed partial class Win_Formation
{
    /// <summary>Follows the mouse in place of whoever is dragged.</summary>
    public GUIPlayer dragProto = null!;

    private Action? OnFormationChange;

    /// <summary>The eleven when the window opened.</summary>
    private List<ClubPlayer> before = [];

    private GUIFormationItem? currentDrag, covered;

    internal InGamePlayer? InMatch(ClubPlayer player) => ingameTacticsData?.inGamePlayers.Values.FirstOrDefault(inMatch => inMatch.clubPlayer == player);

    /// <summary>He is on his way onto the pitch or off it.</summary>
    internal bool ShowSwitchFlag(ClubPlayer player) => ingameTacticsData is { } match && isMyTeam
        && (before.Contains(player) != IsStarter(player) || match.UserPendingInPlayer.Contains(player.id) || match.UserPendingOutPlayer.Contains(player.id));

    /// <summary>Whether he may play on, or come on.</summary>
    internal bool CheckSwitchable(ClubPlayer player)
    {
        if (player.RedCard > 0 || player.IsInjury) return false;
        if (ingameTacticsData is not { } match || !isMyTeam || IsStarter(player) || before.Contains(player)) return true;
        return InMatch(player) is { switchable: true } && !match.UserPendingOutPlayer.Contains(player.id) && SubstitutionsCounter(match) < IngameTacticsData.limit;
    }

    internal void OnSelectItem(GUIFormationItem selected)
    {
        if (selected.player is { } player) UpdatePlayerInfo(player);
    }

    /// <summary>With keys the first press picks him up and the second one drops him.</summary>
    internal void Press(GUIFormationItem item)
    {
        if (currentDrag == null)
        {
            PickUp(item);
            return;
        }
        covered = item;
        Drop();
    }

    internal void PickUp(GUIFormationItem item)
    {
        OnSelectItem(item);
        if (currentDrag != null || !item.CanDrage) return;
        currentDrag = item;
        item.ShowPicked(true);
        if (item.UIRole == UIRole.SUB) return;
        foreach (var other in GUIFormationItems) other.UpdateOriginalFormationUI();
    }

    /// <summary>The slot passed last stays the aim.</summary>
    internal void Drag(Pointer p)
    {
        if (currentDrag is not { player: { } player }) return;
        var card = dragProto.Owner;
        if (!card.ActiveSelf)
        {
            card.SetActive(true);
            dragProto.UpdateUI(player, currentDrag.UIRole != UIRole.SUB, isMyTeam: true);
        }
        card.Rect.AnchoredPosition = ((RectTransform)card.Rect.Parent!).ToLocal(p.Position);
        covered = p.Over?.GetInParents<GUIFormationItem>() ?? covered;
    }

    internal void Drop()
    {
        if (currentDrag is not { player: { } player } from) return;
        if (covered is { } target && target != from && Allows(from, target))
        {
            (from.player, target.player) = (target.player, from.player);
            onChangeFormation();
        }
        UpdateUI(currentTeam);
        UpdatePlayerInfo(player);
        Focus.Current = GUIFormationItems.Find(item => item.player == player)?.btnSelect;
    }

    private static bool IsStarter(ClubPlayer player) => player.roleInTeam != UIRole.SUB;

    private int SubstitutionsCounter(IngameTacticsData match) =>
        match.UserSubstitutionsCounter + match.UserPendingInPlayer.Count + myTeam.Players.Take(StarterCount).Except(before).Count();

    /// <summary>A free place is for starters. In a match only somebody from the bench replaces the goalkeeper, and nobody who was sent off is replaced.</summary>
    private bool Allows(GUIFormationItem from, GUIFormationItem target)
    {
        if (target.player is not { } other) return from.UIRole != UIRole.SUB;
        if (ingameTacticsData == null) return true;
        var substitution = (from.UIRole == UIRole.SUB) != (target.UIRole == UIRole.SUB);
        if (!substitution) return target.UIRole != UIRole.GK;
        return other.RedCard == 0 && (target.UIRole != UIRole.SUB || CheckSwitchable(other));
    }

    /// <summary>Writes the line-up back; the bench keeps the order in which it is shown.</summary>
    private void onChangeFormation()
    {
        var taken = GUIFormationItems.Where(static item => item.player != null).ToList();
        myTeam.Players.Clear();
        myTeam.Players.AddRange(taken.Select(static item => item.player!));
        myTeam.formationInUse = [.. taken.Where(static item => item.UIRole != UIRole.SUB).Select(static item => new LineUpSlot(item.player!.id, item.UIRole))];
        OnFormationChange?.Invoke();
    }
}
