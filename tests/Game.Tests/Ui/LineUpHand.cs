namespace Game.Tests.Ui;

/// <summary>Moves players in the open line-up.</summary>
internal sealed class LineUpHand(TestHost host)
{
    public static Win_Formation Window => ViewManager.Instance.GetWindow<Win_Formation>(WindowID.Win_Formation)!;

    /// <summary>The slots that are marked as where a drop would go.</summary>
    public static IEnumerable<GUIFormationItem> Aims => Window.AllItems.Where(static slot =>
        slot is GUIFormationStarter { bound: { Owner.Active: true, Transform.LocalScale.X: > 1 } } or GUIFormationBench { aim.Active: true });

    public static GUIFormationItem Slot(ClubPlayer player) => Window.AllItems.Single(slot => slot.player == player);
    public static GUIFormationItem Slot(UIRole role) => Window.AllItems[(int)role];
    public static Vector2 Middle(Component widget) => widget.Transform.Position.AsVector2();
    public static bool IsGrey(ClubPlayer player) => Slot(player).guiPlayer.mask!.ActiveSelf;

    public static HashSet<int> ShownEleven() =>
        [.. Window.AllItems.Where(static slot => slot is { IsStarter: true, player: not null }).Select(static slot => slot.player!.id)];

    /// <summary>As two presses of a key do, but within one frame.</summary>
    public static void Move(GUIFormationItem from, GUIFormationItem to)
    {
        Window.drag.Press(from);
        if (Window.drag.IsHolding) Window.drag.Press(to);
    }

    public static void Move(ClubPlayer from, ClubPlayer to) => Move(Slot(from), Slot(to));

    /// <summary>Makes random moves; after each the squad is whole.</summary>
    public static void Shuffle(TeamsData team, Rng rng, int moves)
    {
        var squad = team.Players.ToHashSet();
        var slots = Window.AllItems.Where(static slot => slot.UIRole is not (UIRole.LF or UIRole.CF or UIRole.RF)).ToList();
        for (var i = 0; i < moves; i++)
        {
            Move(Slot(team.Players[rng.Range(0, squad.Count)]), slots[rng.Range(0, slots.Count)]);
            Assert.True(squad.SetEquals(team.Players) && squad.Count == team.Players.Count);
            Assert.Equal(11, team.formationInUse.Select(static slot => slot.Role).Distinct().Count());
            Assert.Single(team.Players, static player => player.roleInTeam == UIRole.GK);
            Assert.All(team.Players, static player => Assert.Equal(Slot(player).UIRole, player.roleInTeam));
        }
    }

    public void Press(GUIFormationItem slot, int key = Keys.Enter)
    {
        Focus.Current = slot.btnSelect;
        host.Key(key);
    }

    public void Grab(Vector2 point)
    {
        Input.State.Move(0, point);
        host.Run(1);
        Input.State.Press(0, true);
        host.Run(1);
    }

    /// <summary>Moves the mouse through these points, a frame for each.</summary>
    public void Glide(params Vector2[] points)
    {
        foreach (var point in points)
        {
            Input.State.Move(0, point);
            host.Run(1);
        }
    }

    public void Release()
    {
        Input.State.Press(0, false);
        host.Run(1);
    }

    /// <summary>Lifts a card by a move to the side, takes it to a slot wherever that stands then, and lets go.</summary>
    /// <returns>The slots that were marked before the release.</returns>
    public List<GUIFormationItem> Drag(GUIFormationItem from, GUIFormationItem to)
    {
        var start = Middle(from);
        Grab(start);
        Glide(start + new Vector2(14, 0), start + new Vector2(28, 0));
        Glide(Middle(to));
        var aims = Aims.ToList();
        Release();
        return aims;
    }
}
