namespace HV;

/// <summary>Tells below a score how the shoot-out ended, for which the score makes room, and how the tie stands.</summary>
public sealed class ShootOutLine : Component
{
    private const char LeftToRight = '\u200E';

    public RectTransform score = null!;
    public Label penalties = null!;

    /// <summary>Below the plate.</summary>
    public Label? tie;

    /// <summary>The score before the shoot-out.</summary>
    public static string ScoreBefore(CupMatchBase match, string separator) =>
        $"{match.homeScore - match.shootOut.Home}{separator}{match.awayScore - match.shootOut.Away}";

    /// <summary>A second line for a small plate, empty without a shoot-out.</summary>
    public static string Short((int Home, int Away) goals) => goals == default ? "" : $"\n({goals.Home} - {goals.Away})";

    /// <summary>All goals of a return match and the one before it; before the return match those of the first. Empty for any other match.</summary>
    public static string TieOf(CupMatchBase match) =>
        match.FirstLeg == null ? "" : Line(match.isFinished ? "total" : "leg_1", TieGoals(match));

    /// <summary>Of both matches, without a shoot-out.</summary>
    public static (int Home, int Away) TieGoals(CupMatchBase match) =>
        (match.HomeScoreOfTwoMatchs - match.shootOut.Home, match.AwayScoreOfTwoMatchs - match.shootOut.Away);

    public void Show(CupMatchBase match)
    {
        Show(match.isFinished ? match.shootOut : default);
        tie?.text = TieOf(match);
    }

    /// <param name="goals">Both 0 when there was no shoot-out.</param>
    public void Show((int Home, int Away) goals)
    {
        penalties.Owner.SetActive(goals != default);
        penalties.text = Line("penalties", goals);
        var room = goals == default ? 0 : penalties.Rect.OffsetMin.Y + penalties.Rect.Size.Y;
        score.OffsetMin = score.OffsetMin with { Y = room };
    }

    /// <summary>Also behind an Arabic word the home side's goals stand on the left.</summary>
    private static string Line(string about, (int Home, int Away) goals) =>
        $"{StringLoader.Instance.GetString(about)} {LeftToRight}{goals.Home} - {goals.Away}";
}
