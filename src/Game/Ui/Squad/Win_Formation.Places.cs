namespace HV;

public sealed partial class Win_Formation
{
    private const int StarterCount = 11, Filters = 4;

    private static readonly string[] filterNames = ["all", "front", "mid", "back"];

    /// <summary>Their first children are copied as needed.</summary>
    public SceneObject starterList = null!, subList = null!;

    /// <summary>The part of the pitch on which the players stand.</summary>
    public SceneObject filed = null!;

    private int currentFilter;

    private void ShowStarters()
    {
        var starters = currentTeam.Players.Take(StarterCount).ToList();
        for (var role = UIRole.GK; role < UIRole.SUB; role++)
            Util.getListItem(starterList, (int)role).Get<GUIFormationItem>()!.Initialize(this, starters.Find(player => player.roleInTeam == role), role);
        ArrangeStarters();
    }

    /// <summary>While a starter is picked up, the free places are shown too.</summary>
    private void ArrangeStarters()
    {
        var all = held is { UIRole: not UIRole.SUB };
        List<UIRole> roles = [.. currentTeam.formationInUse.Select(static slot => slot.Role)];
        foreach (var place in starterList.Children)
        {
            var item = place.Get<GUIFormationItem>()!;
            var role = item.UIRole;
            // these stand where the attacking midfielders do
            place.SetActive(item.player != null || all && role is not (UIRole.LF or UIRole.CF or UIRole.RF));
            place.Rect.AnchoredPosition = PlaceOf(all ? FormationTool.getUIRole2DPos(role) : FormationTool.ConvertUIRoleToAIRole(role, roles).Position);
            item.posName!.text = all ? "" : FormationTool.ConvertUIRoleToUIPosition(role).ToString();
        }
    }

    /// <summary>Lines farther up the pitch are seen narrower and farther apart.</summary>
    private Vector2 PlaceOf(Vector2 place)
    {
        var x = place.X switch { < -.9f => -1, < -.6f => -.58f, < -.2f => -.21f, < .2f => .16f, < .6f => .48f, _ => .8f };
        var (room, depth) = (filed.Rect.Size, (x + 1) / 2);
        return new Vector2(-.5f * place.Y * (room.X - 410 * depth), .5f * x * (room.Y + 100 * depth));
    }

    private void ShowBench()
    {
        var bench = currentTeam.Players.Skip(StarterCount).OrderByDescending(static player => player.Rating(UIRole.SUB)).ToList();
        subList.HideChilds();
        for (var i = 0; i < bench.Count; i++) Util.getListItem(subList, i).Get<GUIFormationItem>()!.Initialize(this, bench[i], UIRole.SUB);
        UpdateFilterCondition(0);
    }

    private void UpdateFilterCondition(int offset)
    {
        currentFilter = (offset + currentFilter + Filters) % Filters;
        filterName.text = StringLoader.Instance.GetString(filterNames[currentFilter]);
        var count = currentTeam.Players.Count - StarterCount;
        for (var i = 0; i < count; i++)
        {
            var item = subList.Children[i];
            var line = item.Get<GUIFormationItem>()!.player!.position[0] switch { <= UIPosition.LWB => 3, <= UIPosition.AM => 2, _ => 1 };
            item.SetActive(currentFilter == 0 || currentFilter == line);
        }
    }
}
