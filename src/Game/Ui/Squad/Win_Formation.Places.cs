namespace HV;

public sealed partial class Win_Formation
{
    private const int StarterCount = 11;

    public enum PlayerPosFilter { all, front, mid, back, count }

    /// <summary>Their first children are copied as needed.</summary>
    public SceneObject starterList = null!, subList = null!;

    private readonly List<GUIFormationItem> GUIFormationItems = [];
    private int currentFilter;

    /// <summary>The roles of the line-up in use.</summary>
    internal IEnumerable<UIRole> formation => currentTeam.formationInUse.Select(static slot => slot.Role);

    private void ShowPlayers()
    {
        GUIFormationItems.Clear();
        var starters = currentTeam.Players.Take(StarterCount).ToList();
        for (var role = UIRole.GK; role < UIRole.SUB; role++) Show(starterList, (int)role, starters.Find(player => player.roleInTeam == role), role);
        subList.HideChilds();
        foreach (var (i, player) in currentTeam.Players.Skip(StarterCount).OrderByDescending(static player => player.Rating(UIRole.SUB)).Index()) Show(subList, i, player, UIRole.SUB);
        UpdateFilterCondition(0);
    }

    private void Show(SceneObject list, int i, ClubPlayer? player, UIRole role)
    {
        var item = Util.getListItem(list, i).Get<GUIFormationItem>()!;
        item.Initialize(player, role, this);
        GUIFormationItems.Add(item);
    }

    private void UpdateFilterCondition(int offset)
    {
        const int count = (int)PlayerPosFilter.count;
        currentFilter = (offset + currentFilter + count) % count;
        filterName.text = StringLoader.Instance.GetString(((PlayerPosFilter)currentFilter).ToString());
        foreach (var item in GUIFormationItems.Where(static item => item.UIRole == UIRole.SUB))
            item.Owner.SetActive(currentFilter == 0 || (PlayerPosFilter)currentFilter == LineOf(item.player!.position[0]));
    }

    private static PlayerPosFilter LineOf(UIPosition position) => position switch
    {
        <= UIPosition.LWB => PlayerPosFilter.back,
        <= UIPosition.AM => PlayerPosFilter.mid,
        _ => PlayerPosFilter.front,
    };
}
