/*
 * Opens a season by showing the user's club and a row of trophies, one for the league and one for
 * each cup it has qualified for. OnOpen takes everything from the season's calendar and hands the
 * same calendar to WindowSteps.EnterSeason once the window is closed.
 */
namespace HV;

/// <summary>A new season of a club career: the trophies that the user's club plays for.</summary>
public sealed class Win_ShowCups : WindowBase
{
    private const float ColourStrength = .6f;

    public Label season = null!, teamName = null!;
    public GUITeamIcon teamIcon = null!;
    public CutRect colour = null!;
    public Button btn_next = null!;
    public SceneObject list = null!;

    /// <param name="parameter">The calendar of the season.</param>
    public override void OnOpen(object? parameter)
    {
        var level = (FixtureListData)parameter!;
        var team = level.seasonInfo.UserTeam!;
        season.text = $"{Capitals.Of(StringLoader.Instance.GetString("season"))} {level.seasonInfo.SeasonYear}";
        teamIcon.Fill(team, isHome: true, opp: -1);
        teamName.text = team.RealName;
        CompetitionLook.ShowColour(colour, team, ColourStrength);
        // The league comes first and is there without a condition, so the list is never empty;
        // ShowTrophies relies on that when it measures the first row.
        ShowTrophies([level.league, .. level.fACups.Where(cup => level.CheckCupQualification(cup, team))]);
        btn_next.onClick.Add(Close);
        btn_next.onClick.Add(() => WindowSteps.EnterSeason(level));
        this.PressOnBackKey(btn_next);
    }

    private static void updateCupItem(ShelfItem item, string name, string trophy)
    {
        item.cupName.text = name;
        // Switched off before the picture is requested, so that whatever the image held before is
        // not on view.
        item.cup.Enabled = false;
        TrophySlot.ShowPicture(item.cup, trophy, static () => true);
    }

    private void ShowTrophies(List<IMatchManager> competitions)
    {
        ListRows.Fill<ShelfItem, IMatchManager>(list, competitions, static (item, one) => updateCupItem(item, one.Name, CompetitionLook.TrophyOf(one)));
        // Needs the rows to be filled first, as it measures one of them. The list is at least as
        // wide as its parent: with a parent of 1000 and items of 300, three items give 1000 and
        // five give 1500.
        var width = MathF.Max(list.Parent!.Rect.Size.X, list.Children[0].Rect.Size.X * competitions.Count);
        list.Rect.SizeDelta = list.Rect.SizeDelta with { X = width };
    }
}
