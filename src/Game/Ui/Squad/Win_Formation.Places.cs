namespace HV;

public sealed partial class Win_Formation
{
    private const int StarterCount = 11;

    /// <summary>The markers of a diagram keep within this share of it.</summary>
    private const float DiagramShare = .9f;

    public enum PlayerPosFilter { all, front, mid, back, count }

    /// <summary>Their first children are copied as needed.</summary>
    public SceneObject starterList = null!, subList = null!;

    public ScrollView LeftList = null!;

    private readonly List<GUIFormationItem> GUIFormationItems = [];
    private int currentFilter;
    private Routine? ScrollCo;

    public IReadOnlyList<GUIFormationItem> AllItems => GUIFormationItems;

    /// <summary>The roles of the line-up in use.</summary>
    internal IEnumerable<UIRole> formation => currentTeam.formationInUse.Select(static slot => slot.Role);

    /// <summary>The height of the bench that is out of sight; 0 or less while all of it fits.</summary>
    internal float HiddenBench => LeftList.content.Size.Y - LeftList.Owner.Rect.Size.Y;

    /// <summary>Lays out a diagram, whose first eleven children are its markers.</summary>
    /// <param name="formation">Each player's x and y, from -1 to 1.</param>
    public static void UpdateFormationUI(float halfHeight, float halfWidth, SceneObject players, float[] formation)
    {
        for (var i = 0; i < StarterCount; i++)
            players.Children[i].Rect.AnchoredPosition = new Vector2(formation[2 * i] * halfWidth, formation[2 * i + 1] * halfHeight) * DiagramShare;
    }

    /// <param name="speed">Shares of the whole way in a second, upwards.</param>
    public void StartScrollLeftList(float speed)
    {
        StopScrollLeftList();
        ScrollCo = Run(Scroll());

        IEnumerator Scroll()
        {
            while (true)
            {
                LeftList.SetNormalizedPosition(Math.Clamp(LeftList.Normalized.Y + speed * Clock.Unscaled, 0, 1), axis: 1);
                yield return null;
            }
        }
    }

    public void StopScrollLeftList() => ScrollCo?.Stop();

    public void UpdateFilterCondition(int offset)
    {
        const int count = (int)PlayerPosFilter.count;
        // a seat that is hidden would never hear of the end of its drag
        if (!drag.IsHeldByKeys) drag.PutDown();
        currentFilter = (offset + currentFilter + count) % count;
        FilterBenchs((PlayerPosFilter)currentFilter);
        PlayerDetailInfoViewer.Reset();
    }

    public void FilterBenchs(PlayerPosFilter filter)
    {
        var seen = 0;
        foreach (var seat in GUIFormationItems.OfType<GUIFormationBench>())
        {
            seat.Owner.SetActive(filter == PlayerPosFilter.all || filter == LineOf(seat.player!.position[0]));
            if (seat.Owner.ActiveSelf) seat.IsLeft = seen++ % 2 == 0;
        }
        filterName.text = StringLoader.Instance.GetString(filter.ToString());
    }

    private void ShowPlayers()
    {
        GUIFormationItems.Clear();
        currentTeam.GiveStartersRoles();
        var starters = currentTeam.Players.Take(StarterCount).ToList();
        var bench = currentTeam.Players.Skip(StarterCount).OrderByDescending(static player => player.Rating(UIRole.SUB));
        var roles = starters.ConvertAll(static player => player.roleInTeam);
        for (var role = UIRole.GK; role < UIRole.SUB; role++)
            Show(starterList, (int)role, starters.Find(player => FormationTool.Settle(player.roleInTeam, roles) == role), role);
        subList.HideChilds();
        foreach (var (i, player) in bench.Index()) Show(subList, i, player, UIRole.SUB);
        OnSelectItem(GUIFormationItems[0]);
        UpdateFilterCondition(0);
        LeadFromKeeper();
    }

    /// <summary>The way on lies beside the goalkeeper, farther off than the defenders aslant above him.</summary>
    private void LeadFromKeeper() =>
        GUIFormationItems[(int)UIRole.GK].btnSelect.toRight = btnContinue.Owner.ActiveSelf ? btnContinue : btnConfirm;

    private void Show(SceneObject list, int i, ClubPlayer? player, UIRole role)
    {
        var item = Util.getListItem(list, i).Get<GUIFormationItem>()!;
        item.Initialize(player, role, this);
        GUIFormationItems.Add(item);
    }

    private static PlayerPosFilter LineOf(UIPosition position) => position switch
    {
        <= UIPosition.LWB => PlayerPosFilter.back,
        <= UIPosition.AM => PlayerPosFilter.mid,
        _ => PlayerPosFilter.front,
    };
}
