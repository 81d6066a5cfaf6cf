/*
 * Lays out a season's schedule as a month grid. Months are numbered on from January of the first
 * year, so a season that crosses New Year needs just one counter. OnOpen sets the limits from the
 * first and last scheduled days, which requires a schedule that is not empty and is in date order.
 * ShowMonth moves the counter and UpdateList draws the grid.
 */
namespace HV;

/// <summary>The days of a season, a month at a time.</summary>
public sealed class Win_SeasonCalendar : WindowBase
{
    /// <summary>
    /// Six weeks of seven days: a 31-day month that starts on a Saturday needs 6 + 31 = 37 cells.
    /// </summary>
    private const int Cells = 42, MonthsInYear = 12;

    public Label season = null!, monthText = null!;
    public SceneObject list = null!, nextMonth = null!, preMonth = null!;
    public Button btnBack = null!;

    private FixtureListData fixtureListData = null!;

    /// <summary>Counted from January of the year in which the season begins, which is 1.</summary>
    private int month = 1, minMonth = 1, maxMonth = 1;

    private BannerHelper bannerHelper;

    private int FirstYear => fixtureListData.Schedules[0].Date.Year;

    /// <param name="parameter">The calendar of a level.</param>
    public override void OnOpen(object? parameter)
    {
        fixtureListData = (FixtureListData)parameter!;
        bannerHelper.CheckBannerStatus(showBanner: true);
        btnBack.onClick.Add(Close);
        month = MonthOf(fixtureListData.seasonInfo.CurrentDate);
        minMonth = MonthOf(fixtureListData.Schedules[0].Date);
        maxMonth = MonthOf(fixtureListData.Schedules[^1].Date);
        ShowMonth(0);
    }

    /// <summary>
    /// An offset of 0 redraws the current month, and steps past either end stop at the limit.
    /// </summary>
    public void ShowMonth(int offset) => UpdateList(month = Math.Clamp(month + offset, minMonth, maxMonth));

    /// <summary>
    /// Draws the month without storing it; ShowMonth keeps the counter.
    /// </summary>
    public void UpdateList(int index)
    {
        nextMonth.SetActive(index < maxMonth);
        preMonth.SetActive(index > minMonth);
        // The reverse of MonthOf: in a season begun in 2024, 14 is January 2024 plus 13 months,
        // February 2025.
        var first = new DateTime(FirstYear, 1, 1).AddMonths(index - 1);
        season.text = first.Year.ToString();
        monthText.text = DateTexts.Month(first);
        var days = fixtureListData.Schedules.FindAll(day => MonthOf(day.Date) == index);
        var cells = new Schedule?[Cells];
        // The first scheduled day goes into the first row at its weekday, Sunday being 0, even if
        // the schedule starts mid-month. The rest follow one per cell, so the columns hold only
        // for consecutive days. Unused cells stay null.
        if (days.Count > 0) days.CopyTo(cells!, (int)days[0].Date.DayOfWeek);
        ListRows.Fill<CalendarCell, Schedule?>(list, cells, (cell, day) => cell.Show(fixtureListData, day));
    }

    public override void OnClose()
    {
        bannerHelper.OnLeave();
        base.OnClose();
    }

    /// <summary>
    /// February 2025 in a season begun in 2024 gives 2 + 12 * 1 = 14.
    /// </summary>
    private int MonthOf(DateTime date) => date.Month + MonthsInYear * (date.Year - FirstYear);
}
