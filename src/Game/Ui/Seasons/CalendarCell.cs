/*
 * Draws one cell of the month from the calendar and a schedule entry. Show first switches the
 * parts for the three cases, no day, a day of rest or a match day, and only a match day goes on to
 * ShowFixture. There the scores are turned round so that the user's goals stand first.
 */
namespace HV;

/// <summary>A day of a month: its number and the user's fixture, with the result or else the competition.</summary>
public sealed class CalendarCell : Component
{
    public SceneObject empty = null!, currentDay = null!, rest = null!, match = null!, done = null!, pending = null!;
    public Label day = null!, name = null!, result = null!;
    public ChangeUIColorByCompetition ground = null!;
    public GUITeamIcon icon = null!;
    public Image logo = null!, outcome = null!;

    /// <param name="entry">Null for a cell before or after the month's days.</param>
    public void Show(FixtureListData calendar, Schedule? entry)
    {
        var now = calendar.seasonInfo.CurrentDate;
        var fixture = calendar.GetMatchBySchedule(entry);
        empty.SetActive(entry == null);
        day.Owner.SetActive(entry != null);
        currentDay.SetActive(entry?.Date == now);
        rest.SetActive(entry != null && fixture == null);
        match.SetActive(fixture != null);
        // The switches above must come before this return, so that a cell used again for no day
        // hides its former content.
        if (entry == null) return;
        day.text = entry.Date.Day.ToString();
        // Today and the days to come are white, past days faint.
        day.color = entry.Date >= now ? Color.White : Styles.ParseColor("faint");
        if (fixture != null) ShowFixture(fixture);
    }

    private void ShowFixture(CupMatchBase fixture)
    {
        done.SetActive(fixture.isFinished);
        pending.SetActive(!fixture.isFinished);
        icon.Fill(fixture.Opponent!, isHome: true, opp: -1);
        name.text = fixture.Opponent!.TeamNameAbbr.Value;
        ground.ChangeColor(CompetitionLook.ColorOf(fixture.MatchManager));
        CompetitionLook.ShowLogo(logo, CompetitionLook.LogoOf(fixture.MatchManager));
        var (scored, conceded) = UsersFirst((fixture.homeScore, fixture.awayScore));
        var shootOut = UsersFirst(fixture.shootOut);
        // The scores include the shoot-out's goals, which are taken off here and added as a short
        // note. A total of 5 to 4 with a shoot-out of 4 to 3 reads 1 - 1 and then the note.
        result.text = $"{scored - shootOut.Own} - {conceded - shootOut.Others}" + ShootOutLine.Short(shootOut);
        // Compares the full totals, so that same 1 - 1 still counts as a win through the
        // shoot-out.
        outcome.color = Styles.ParseColor(scored > conceded ? "up" : scored < conceded ? "down" : "second");

        (int Own, int Others) UsersFirst((int Home, int Away) goals) =>
            fixture.UserTeam == fixture.homeTeam ? goals : (goals.Away, goals.Home);
    }
}
