/*
 * Adds the date, competition logo and opponent's short name to a strip day, relying on the base
 * class having set currentDayBg and the text colour first.
 */
namespace HV;

/// <summary>A day of a club career, with its competition and the opponent's name.</summary>
public sealed class SeasonDayCell : DayCell
{
    public Image logo = null!;
    public Label name = null!, word = null!;
    public Icon moon = null!;

    protected override void ShowDetails(FixtureListData calendar, Schedule day, CupMatchBase? fixture)
    {
        matchDay.Owner.SetActive(fixture != null && !currentDayBg.ActiveSelf);
        Text.text = DateTexts.WeekdayAndDate(day.Date);
        moon.color = word.color = currentDayBg.ActiveSelf ? Text.color : Styles.ParseColor("faint");
        // Without a fixture the logo and name keep their old contents; the base class has hidden
        // match by then.
        if (fixture == null) return;
        CompetitionLook.ShowLogo(logo, CompetitionLook.LogoOf(fixture.MatchManager));
        name.text = fixture.Opponent!.TeamNameAbbr.Value;
        name.color = Text.color;
    }
}
