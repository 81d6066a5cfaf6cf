namespace HV;

/// <summary>Presents the eleven of one team while the teams walk out. It is opened with the fixture.</summary>
public sealed class Win_PreMatchFormation : WindowBase
{
    private const int Starters = 11;
    private const float SlideSeconds = .6f, HoldSeconds = 3;

    /// <summary>A card waits out of sight below its place; each line rises later than the one behind it.</summary>
    private const float CardBelow = -142.5f, RiseDelay = .6f, DelayByDepth = .3f;

    /// <summary>The pitch is seen from behind the own goal: it narrows by so much on each side from a goal line to the middle.</summary>
    private const float Narrowing = 90, Lift = 100;

    private static readonly Vector2 Shown = new(0, 55), PitchOutside = new(1800, 55), TeamOutside = new(-1100, 55);

    public RectTransform fromation = null!, teamInfo = null!;

    /// <summary>Its first row is the pattern of the others; the first child of a row holds the card.</summary>
    public RectTransform fromationList = null!;

    public Label name = null!, shape = null!;
    public GUITeamIcon icon = null!;

    private CupMatchBase? match;

    public override bool OnlyShows => true;

    public override void OnOpen(object? parameter)
    {
        match = parameter as CupMatchBase;
        fromation.AnchoredPosition = PitchOutside;
        teamInfo.AnchoredPosition = TeamOutside;
    }

    public void Show(bool home)
    {
        if (match != null) Fill(home ? match.homeTeam : match.awayTeam, home);
    }

    private void Fill(TeamsData team, bool home)
    {
        List<UIRole> roles = [.. team.formationInUse.Select(static slot => slot.Role)];
        name.text = team.RealName;
        shape.text = FormationTool.GetFormationName(roles);
        icon.Fill(team, home, opp: -1);
        foreach (var (i, (player, role)) in team.Players.Take(Starters).Zip(roles).Index())
        {
            var row = Util.getListItem(fromationList.Owner, i);
            row.GetInChildren<GUIPlayer>()!.UpdateUI(player, isStarter: true, isMyTeam: match!.UserTeam == team);
            Place(row, FormationTool.ConvertUIRoleToAIRole(role, roles).Position);
        }
        Slide(fromation, PitchOutside);
        Slide(teamInfo, TeamOutside);
    }

    private void Place(SceneObject row, Vector2 slot)
    {
        var depth = DrawnDepth(slot.X);
        var half = fromationList.Size / 2;
        row.Rect.AnchoredPosition = new Vector2((Narrowing * (depth + 1) - half.X) * slot.Y, Lift + half.Y * depth);
        var holder = row.Children[0].Rect;
        holder.AnchoredPosition = new Vector2(0, CardBelow);
        holder.MoveTo(Vector2.Zero, SlideSeconds).Delay(RiseDelay + DelayByDepth * depth);
    }

    /// <summary>The lines are spread evenly, so that no card covers another.</summary>
    private static float DrawnDepth(float line) => line switch
    {
        .4f => .48f,
        0 => .16f,
        -.4f => -.21f,
        -.8f => -.61f,
        _ => line,
    };

    private void Slide(RectTransform part, Vector2 outside)
    {
        part.AnchoredPosition = outside;
        Tween.Sequence().Append(part.MoveTo(Shown, SlideSeconds)).Wait(HoldSeconds).Append(part.MoveTo(outside, SlideSeconds)).Bind(this);
    }
}
