using Srv;

namespace HV;

/// <summary>Who has won a trophy, how often and in which seasons.</summary>
public sealed class HonourDetails : Component
{
    private const float Width = 1447, Height = 691;
    private const int MostInSight = 4;

    public Label Title = null!;
    public SceneObject entries = null!;
    public ScrollView view = null!;

    public void Show(Exhibit exhibit)
    {
        Owner.SetActive(true);
        Title.text = exhibit.Name;
        var isAward = exhibit.Award != null;
        var winners = exhibit.Honours!.GroupBy(honour => isAward ? honour.Player : honour.Team).Select(static group => group.ToList()).ToList();
        var size = new Vector2(Width / Math.Clamp(winners.Count, 1, MostInSight), Height);
        ListRows.Fill<HonourEntry, List<CompetitionsHonorData>>(entries, winners, (entry, honours) => entry.Show(honours, isAward, size));
        view.content.AnchoredPosition = Vector2.Zero;
    }
}
