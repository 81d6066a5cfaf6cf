namespace HV;

/// <summary>The fixtures of one round.</summary>
public sealed class GUIMatchList : Component
{
    public SceneObject list = null!;

    // a flag changes the size of its image, and the first row is used again
    private RectF logo;

    public void Show(List<CupMatchBase> matchs)
    {
        if (logo == default) logo = list.Children[0].Find("home/flag")!.Rect.Rect;
        list.HideChilds();
        var target = 0;
        for (var i = 0; i < matchs.Count; i++)
        {
            Fill(ListRows.Take(list, i), i, matchs[i]);
            if (matchs[i].UserTeam != null) target = i;
        }
        scrollToItem(target);
    }

    public void scrollToItem(int idx) => ListRows.ScrollTo(list, idx);

    /// <summary>"VS" until there is a score; before a return match that of the first.</summary>
    internal static string ScoreText(CupMatchBase match, string separator)
    {
        if (!HasScore(match)) return "VS";
        if (match.isFinished) return ShootOutLine.ScoreBefore(match, separator);
        var (home, away) = ShootOutLine.TieGoals(match);
        return $"{home}{separator}{away}";
    }

    /// <summary>Says what the score leaves open: whose it is, how a tie stands, and how a shoot-out ended.</summary>
    internal static string Note(CupMatchBase match)
    {
        if (!match.isFinished) return match.FirstLeg == null ? "" : StringLoader.Instance.GetString("leg_1");
        var (home, away) = match.shootOut;
        return $"{ShootOutLine.TieOf(match)} {(home + away > 0 ? $"({home} - {away})" : "")}".Trim();
    }

    private static bool HasScore(CupMatchBase match) => match.isFinished || match.FirstLeg != null;

    private void Fill(SceneObject row, int i, CupMatchBase match)
    {
        var own = match.UserTeam != null;
        row.Get<GUICommonListItem>()!.Select(own);
        FillTeam(row.Find("home")!, match.homeTeam, true, match.awayId);
        FillTeam(row.Find("away")!, match.awayTeam, false, match.homeId);
        var score = row.Find("score")!;
        score.Get<Image>()!.sprite = GUICommonListItem.GetSpriteFromCache(i % 2 == 0 ? "commonItemBg2" : "commonItemBg3");
        var text = score.Find("Text")!.Get<Label>()!;
        text.text = ScoreText(match, "  -  ");
        score.Get<ScorePlate>()?.Show(HasScore(match), own, Note(match));
    }

    private void FillTeam(SceneObject side, TeamsData team, bool isHome, int opponent)
    {
        TeamAvatarHelper.MakeTeamLogo(side.Find("flag")!.Get<Image>()!, team, isHome, logo, opponent);
        side.Find("name")!.Get<Label>()!.text = team.RealName;
    }
}
