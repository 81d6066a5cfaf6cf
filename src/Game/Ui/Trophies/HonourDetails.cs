/*
 * Groups a won trophy's honours by winner, gives each winner an HonourEntry, and flanks a sole
 * winner with the trophy's picture and logo.
 */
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

    /// <summary>The trophy and its competition's logo, at the sides of a sole winner.</summary>
    public SceneObject flanks = null!;

    public RawImage cup = null!;
    public Image logo = null!;

    private Exhibit? shown;

    public void Show(Exhibit exhibit)
    {
        Owner.SetActive(true);
        Title.text = exhibit.Name;
        var isAward = exhibit.Award != null;
        // Honours must not be null here; ExhibitRow opens the details only for a won exhibit.
        // Awards group by player, whatever the club.
        var winners = exhibit.Honours!.GroupBy(honour => isAward ? honour.Player : honour.Team).Select(static group => group.ToList()).ToList();
        // Up to four winners share the width: two get 723.5 each, while five get 361.75 each and
        // overrun it.
        var size = new Vector2(Width / Math.Clamp(winners.Count, 1, MostInSight), Height);
        ListRows.Fill<HonourEntry, List<CompetitionsHonorData>>(entries, winners, (entry, honours) => entry.Show(honours, isAward, size));
        view.content.AnchoredPosition = Vector2.Zero;
        flanks.SetActive(winners.Count == 1);
        // Set before the picture is requested, because the callback compares against it.
        shown = exhibit;
        cup.Enabled = false;
        TrophySlot.ShowPicture(cup, exhibit.Trophy, () => shown == exhibit);
        CompetitionLook.ShowLogo(logo, exhibit.Logo);
    }
}
