namespace HV;

/// <summary>The fixtures of one round.</summary>
public sealed class GUIMatchList : Component
{
    private const float RoomForWideScores = 100;

    public SceneObject list = null!;

    // a flag changes the size of its image, and the first row is used again
    private RectF logo;

    /// <param name="bo2">Each pair plays two matches, and what counts are all their goals.</param>
    public void Show(List<CupMatchBase> matchs, bool bo2)
    {
        if (logo == default) logo = list.Children[0].Find("home/flag")!.Rect.Rect;
        list.HideChilds();
        var target = 0;
        for (var i = 0; i < matchs.Count; i++)
        {
            Fill(ListRows.Take(list, i), i, matchs[i], bo2);
            if (matchs[i].UserTeam != null) target = i;
        }
        scrollToItem(target);
    }

    public void scrollToItem(int idx) => ListRows.ScrollTo(list, idx);

    /// <summary>"VS" until there is a score; that of a first leg stands below it.</summary>
    internal static string ScoreText(CupMatchBase match, bool bo2, bool wide)
    {
        if (!HasScore(match, bo2)) return "VS";
        var separator = wide ? "      -      " : "  -  ";
        var prefix = bo2 && match.FirstLeg == null ? "VS\n" : "";
        var (home, away) = match.shootOut;
        return $"{prefix}{match.HomeScoreOfTwoMatchs - home}{separator}{match.AwayScoreOfTwoMatchs - away}" + ShootOutLine.Short(match.shootOut);
    }

    private static bool HasScore(CupMatchBase match, bool bo2) => match.isFinished || bo2 && match.FirstLeg != null;

    private void Fill(SceneObject row, int i, CupMatchBase match, bool bo2)
    {
        var own = match.UserTeam != null;
        row.Get<GUICommonListItem>()!.Select(own);
        FillTeam(row.Find("home")!, match.homeTeam, true, match.awayId);
        FillTeam(row.Find("away")!, match.awayTeam, false, match.homeId);
        var score = row.Find("score")!;
        score.Get<Image>()!.sprite = GUICommonListItem.GetSpriteFromCache(i % 2 == 0 ? "commonItemBg2" : "commonItemBg3");
        var text = score.Find("Text")!.Get<Label>()!;
        text.text = ScoreText(match, bo2, text.Rect.Size.X >= RoomForWideScores);
        score.Get<ScorePlate>()?.Show(HasScore(match, bo2), own);
    }

    private void FillTeam(SceneObject side, TeamsData team, bool isHome, int opponent)
    {
        TeamAvatarHelper.MakeTeamLogo(side.Find("flag")!.Get<Image>()!, team, isHome, logo, opponent);
        side.Find("name")!.Get<Label>()!.text = team.RealName;
    }
}
