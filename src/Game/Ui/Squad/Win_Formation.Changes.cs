namespace HV;

public sealed partial class Win_Formation
{
    private Action? OnFormationChange;

    /// <summary>Null outside a match and for the opponent.</summary>
    private PlannedChanges? Changes => isMyTeam ? ingameTacticsData?.UserChanges : null;

    /// <summary>Gives each injured starter's place to the best fit man of the bench.</summary>
    public void OptimizingStarter()
    {
        var injured = myTeam.Players.Take(StarterCount).Where(static player => player.IsInjury).ToList();
        if (injured.Count == 0) return;
        foreach (var player in injured)
            if (GetSuitableSubstitute(myTeam.Players, player) is { } substitute) myTeam.SwitchPlayer(player.id, substitute.id);
        UpdateUI(myTeam);
    }

    /// <summary>The first of equals; null when nobody can take the role.</summary>
    public static ClubPlayer? GetSuitableSubstitute(IEnumerable<ClubPlayer> players, ClubPlayer outPlayer) => players.Skip(StarterCount)
        .Where(player => !player.IsInjury && player.Rating(outPlayer.roleInTeam) > 0)
        .MaxBy(player => player.Aptitude(outPlayer.roleInTeam));

    internal InGamePlayer? InMatch(ClubPlayer player) =>
        ingameTacticsData?.inGamePlayers.Values.FirstOrDefault(inMatch => inMatch.clubPlayer == player);

    /// <summary>He is on his way onto the pitch or off it.</summary>
    internal bool ShowSwitchFlag(ClubPlayer player) => Changes?.Concerns(player.id) ?? false;

    internal bool MayComeOn(ClubPlayer player) => Changes?.MayComeOn(player.id) ?? true;

    /// <summary>In a match only the bench replaces the goalkeeper, and whoever was taken off can only return for his own replacement.</summary>
    internal bool MayExchange(GUIFormationItem dragged, GUIFormationItem target)
    {
        if (!dragged.IsStarter && target.player == null) return false;
        if (Changes is not { } changes) return true;
        if (dragged.IsStarter == target.IsStarter) return target.UIRole != UIRole.GK;
        var (starter, seat) = StarterFirst(dragged, target);
        return changes.IsPair(seat.player!.id, starter.player!.id) || (starter.CheckSwitchable() && seat.CheckSwitchable());
    }

    /// <summary>Whether somebody on the pitch may make way for the man of this seat.</summary>
    internal bool HasPlaceFor(GUIFormationItem seat) => GUIFormationItems.Exists(slot => slot.IsStarter && MayExchange(seat, slot));

    /// <summary>Exchanges the players of two slots where the rules allow it.</summary>
    internal bool ChangePosition(GUIFormationItem dragged, GUIFormationItem target)
    {
        if (!MayExchange(dragged, target)) return false;
        if (dragged.IsStarter != target.IsStarter) PlanChange(dragged, target);
        (dragged.player, target.player) = (target.player, dragged.player);
        SettleMen();
        // an open card would go on showing the man who has left its slot
        if (dragged != target) PlayerDetailInfoViewer.Reset();
        onChangeFormation();
        return true;
    }

    /// <summary>Everybody has the role in whose place the line-up shows him. Else he would jump there when somebody is lifted.</summary>
    private void SettleMen()
    {
        List<UIRole> roles = [.. GUIFormationItems.Where(static item => item is { IsStarter: true, player: not null }).Select(static item => item.UIRole)];
        foreach (var role in roles)
        {
            var (from, to) = (GUIFormationItems[(int)role], GUIFormationItems[(int)FormationTool.Settle(role, roles)]);
            if (from != to) (from.player, to.player) = (null, from.player);
        }
    }

    /// <summary>A substitution, or one taken back.</summary>
    private void PlanChange(GUIFormationItem dragged, GUIFormationItem target)
    {
        if (Changes is not { } changes) return;
        var (starter, seat) = StarterFirst(dragged, target);
        if (!changes.Cancel(seat.player!.id, starter.player!.id)) changes.Replace(starter.player.id, seat.player.id);
    }

    private static (GUIFormationItem Starter, GUIFormationItem Seat) StarterFirst(GUIFormationItem one, GUIFormationItem other) =>
        one.IsStarter ? (one, other) : (other, one);

    /// <summary>Writes the line-up back; the bench keeps the order in which it is shown.</summary>
    private void onChangeFormation()
    {
        var taken = GUIFormationItems.FindAll(static item => item.player != null);
        // whoever has no slot stays in the squad
        List<ClubPlayer> order = [.. taken.Select(static item => item.player!).Intersect(myTeam.Players).Union(myTeam.Players)];
        myTeam.Players.Clear();
        myTeam.Players.AddRange(order);
        myTeam.formationInUse = [.. taken.Where(static item => item.IsStarter).Select(static item => new LineUpSlot(item.player!.id, item.UIRole))];
        OnFormationChange?.Invoke();
        ShowStrength();
    }
}
