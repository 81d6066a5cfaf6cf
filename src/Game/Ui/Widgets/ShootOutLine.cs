namespace HV;

/// <summary>Tells below a score how the shoot-out ended. The score makes room for it.</summary>
public sealed class ShootOutLine : Component
{
    public RectTransform score = null!;
    public Label penalties = null!;

    /// <summary>The score before the shoot-out.</summary>
    public static string ScoreBefore(CupMatchBase match, string separator) =>
        $"{match.homeScore - match.shootOut.Home}{separator}{match.awayScore - match.shootOut.Away}";

    /// <summary>A second line for a small plate, empty without a shoot-out.</summary>
    public static string Short((int Home, int Away) goals) => goals == default ? "" : $"\n({goals.Home} - {goals.Away})";

    /// <param name="goals">Both 0 when there was no shoot-out.</param>
    public void Show((int Home, int Away) goals)
    {
        penalties.Owner.SetActive(goals != default);
        penalties.text = $"{StringLoader.Instance.GetString("penalties")} {goals.Home} - {goals.Away}";
        var room = goals == default ? 0 : penalties.Rect.OffsetMin.Y + penalties.Rect.Size.Y;
        score.OffsetMin = score.OffsetMin with { Y = room };
    }
}
