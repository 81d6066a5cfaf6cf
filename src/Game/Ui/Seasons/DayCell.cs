/*
 * Draws one day of a hub's strip in two steps. Show looks up the day's fixture and sets the
 * backgrounds, text colour, competition colour and opponent's icon, then hands over to the
 * subclass through ShowDetails.
 */
namespace HV;

/// <summary>A day in the strip of a hub.</summary>
public abstract class DayCell : Component
{
    private static readonly Color TodaysText = new(.1f, .23f, .77f);

    public SceneObject normalDay = null!, currentDayBg = null!, dayoff = null!, match = null!;
    public ChangeUIColorByCompetition matchDay = null!;
    public GUITeamIcon teamicon = null!;
    public Label Text = null!;

    public void Show(FixtureListData calendar, Schedule day, bool isCurrent)
    {
        var fixture = calendar.GetMatchBySchedule(day);
        // The current day has its own background, so the normal one is left to other days without
        // a fixture.
        normalDay.SetActive(fixture == null && !isCurrent);
        currentDayBg.SetActive(isCurrent);
        dayoff.SetActive(fixture == null);
        match.SetActive(fixture != null);
        Text.color = isCurrent ? TodaysText : Color.White;
        if (fixture != null)
        {
            matchDay.ChangeColor(CompetitionLook.ColorOf(fixture.MatchManager));
            teamicon.Fill(fixture.Opponent!, isHome: true, opp: -1);
        }
        // Has to stay last, since a subclass may read what was set above, as SeasonDayCell does
        // with currentDayBg and the text colour.
        ShowDetails(calendar, day, fixture);
    }

    /// <summary>What the hubs show differently. The parts that they share are set by then.</summary>
    protected abstract void ShowDetails(FixtureListData calendar, Schedule day, CupMatchBase? fixture);
}
