/*
 * Fills one winner's entry from honours that share a team or, for an award, a player. Show finds
 * the winner through HonourHolders, then ShowSeasons fits the named seasons into a grid.
 */
using Srv;

namespace HV;

/// <summary>A team or a player with the seasons in which they won one trophy.</summary>
public sealed class HonourEntry : Component
{
    private const string Nameless = "–";
    private const float Margin = 24;
    private const int MostColumns = 4;

    public GUITeamIcon flag = null!;
    public PlayerPhoto playerIcon = null!;

    /// <summary>Stands for a winner who can't be found any more.</summary>
    public Icon unknown = null!;

    public Label name = null!, times = null!;
    public GridGroup seasons = null!;

    public void Show(List<CompetitionsHonorData> honours, bool isAward, Vector2 size)
    {
        Owner.Rect.SizeDelta = size;
        var club = isAward ? null : HonourHolders.Club(honours[0].Team);
        // The honours may name several clubs; the first one's club only decides where the search
        // begins.
        var player = isAward ? HonourHolders.Player(honours[0].Team, honours[0].Player) : null;
        flag.Owner.SetActive(club != null);
        if (club != null) flag.Fill(club, isHome: true, opp: -1);
        playerIcon.Show(player);
        unknown.Owner.SetActive(club == null && player == null);
        name.text = club?.RealName ?? player?.RealName ?? Nameless;
        // Counts honours without a season name too, so it can exceed the number of chips.
        times.text = honours.Count.ToString();
        // a cup outside a career has no season
        ShowSeasons(honours.FindAll(static honour => honour.SeasonName.Length > 0), size.X);
    }

    private void ShowSeasons(List<CompetitionsHonorData> honours, float width)
    {
        seasons.Owner.SetActive(honours.Count > 0);
        // With no honours the clamp below would have a maximum of 0 under its minimum of 1, and
        // throw.
        if (honours.Count == 0) return;
        var step = seasons.cell.X + seasons.spacing.X;
        // For example, width 361.75 and a step of 100 give 3 columns, or 2 if there are only two
        // honours.
        seasons.columns = Math.Clamp((int)((width - Margin) / step), 1, Math.Min(honours.Count, MostColumns));
        // The last column has no gap after it.
        seasons.Owner.Rect.SizeDelta = seasons.Owner.Rect.SizeDelta with { X = seasons.columns * step - seasons.spacing.X };
        ListRows.Fill<SeasonChip, CompetitionsHonorData>(seasons.Owner, honours, static (chip, honour) => chip.Text.text = honour.SeasonName);
    }
}
