namespace HV;

/// <summary>The numbers of a match: in pauses, between two periods and at the end.</summary>
public sealed partial class Win_Statistics : WindowBase
{
    public Label score = null!, title = null!;
    public StringID next = null!;
    public ShootOutLine shootOut = null!;

    /// <summary>Of two matches the first one's score, or at the end the total; without it nobody could see why extra time follows.</summary>
    public Label tie = null!;

    /// <summary>The heads of both teams, each with "Text" and "flag".</summary>
    public SceneObject home = null!, away = null!;

    /// <summary>Lists whose first rows are copied as needed.</summary>
    public SceneObject list = null!, homeGoalList = null!, awayGoalList = null!;

    /// <summary>How much is seen of a bar that has nothing to tell.</summary>
    private const float NothingYet = .3f;

    private const float FillSeconds = .35f;

    /// <summary>The more goals, the closer they stand together. More than the last form holds aren't listed.</summary>
    private static readonly GoalRows[] GoalForms =
    [
        new(Most: 2, Columns: 1, new Vector2(540, 46), Size: 30),
        new(Most: 4, Columns: 2, new Vector2(266, 46), Size: 28),
        new(Most: 6, Columns: 2, new Vector2(266, 32), Size: 24),
        new(Most: 12, Columns: 3, new Vector2(174, 24), Size: 20),
    ];

    /// <summary>Of the ball beside a scorer's name.</summary>
    private static readonly Color InPlay = Styles.ParseColor("lime"), OwnGoal = Styles.ParseColor("danger");

    private CupMatchBase m_match = null!;

    private sealed record GoalRows(int Most, int Columns, Vector2 Cell, float Size);

    public sealed record MatchStatistics(string name, float homeValue, float awayValue);

    /// <param name="time">Minute.</param>
    /// <param name="own">He plays for the other side.</param>
    public sealed record GoalInfo(ClubPlayer goalPlayer, int time, bool inShootOut = false, bool own = false);

    public override void OnOpen(object? parameter) => Win_HighlightBanner.ShowBanner("win_statistics", BannerPosition.Bottom);

    public Win_Statistics Fill(List<MatchStatistics> matchStatistics, CupMatchBase match, int[] scores, List<GoalInfo> HomeGoal, List<GoalInfo> AwayGoal)
    {
        m_match = match;
        ShowTeam(home, match.homeTeam, true);
        ShowTeam(away, match.awayTeam, false);
        score.text = $"{scores[0]} - {scores[1]}";
        tie.text = ShootOutLine.TieOf(match);
        tie.Owner.SetActive(match.FirstLeg != null);
        list.SetActive(matchStatistics.Count > 0);
        for (var i = 0; i < matchStatistics.Count; i++) ShowRow(Util.getListItem(list, i), matchStatistics[i]);
        UpdateGoalInfo(homeGoalList, HomeGoal);
        UpdateGoalInfo(awayGoalList, AwayGoal);
        return this;
    }

    /// <summary>The score that was filled in leaves these goals out.</summary>
    public Win_Statistics ShowShootOut((int Home, int Away) goals)
    {
        shootOut.Show(goals);
        return this;
    }

    private void ShowTeam(SceneObject head, TeamsData team, bool isHome)
    {
        LabelOf(head, "Text").text = team.TeamNameAbbr.Value;
        var flag = head.Find("flag")!.Get<Image>()!;
        TeamAvatarHelper.MakeTeamLogo(flag, team, isHome, flag.Rect.Rect, isHome ? m_match.awayId : m_match.homeId, m_match);
    }

    private static void ShowRow(SceneObject row, MatchStatistics values)
    {
        row.Find("ground")!.SetActive(row.SiblingIndex % 2 == 0);
        LabelOf(row, "home").text = Written(values.homeValue);
        LabelOf(row, "away").text = Written(values.awayValue);
        LabelOf(row, "name").text = StringLoader.Instance.GetString(values.name);
        var sum = values.homeValue + values.awayValue;
        var bar = row.Find("Slider")!;
        Fill(bar.Get<Gauge>()!, sum > 0 ? values.homeValue / sum : .5f);
        bar.Get<CanvasGroup>()!.alpha = sum > 0 ? 1 : NothingYet;

        string Written(float value) => values.name == "Posession" ? StringLoader.Instance.Percent((int)value) : $"{value}";
    }

    /// <summary>The bars start in the middle and find their place.</summary>
    private static void Fill(Gauge gauge, float share)
    {
        gauge.value = .5f;
        Tween.To(value => gauge.value = value, .5f, share, FillSeconds).Bind(gauge);
    }

    private static void UpdateGoalInfo(SceneObject rows, List<GoalInfo> all)
    {
        foreach (var row in rows.Children) row.SetActive(false);
        var goals = Told(all, GoalForms[^1].Most);
        var form = GoalForms.First(form => goals.Count <= form.Most);
        if (rows.Get<GridGroup>() is { } grid) (grid.cell, grid.columns) = (form.Cell, form.Columns);
        for (var i = 0; i < goals.Count; i++)
        {
            var row = Util.getListItem(rows, i);
            var (name, time) = (LabelOf(row, "Text"), LabelOf(row, "time"));
            name.size = time.size = form.Size;
            name.text = goals[i].goalPlayer.RealName;
            time.text = goals[i].inShootOut ? "P" : $"{goals[i].time}'";
            row.Find("ball")!.Get<Icon>()!.color = goals[i].own ? OwnGoal : InPlay;
            row.SetActive(true);
        }
    }

    /// <summary>When there are more than fit, the first ones of the shoot-out are left out: the last may have decided it.</summary>
    private static List<GoalInfo> Told(List<GoalInfo> goals, int most)
    {
        var surplus = goals.Count - most;
        if (surplus <= 0) return goals;
        var inPlay = goals.Count(static goal => !goal.inShootOut);
        var first = inPlay < most ? inPlay : 0;
        return [.. goals[..first], .. goals[(first + surplus)..]];
    }

    private static Label LabelOf(SceneObject row, string name) => row.Find(name)!.Get<Label>()!;
}
