namespace HV;

/// <summary>A day of a master league, which may be its pay day.</summary>
public sealed class MasterDayCell : DayCell
{
    public SceneObject settlement = null!, moon = null!;

    protected override void ShowDetails(FixtureListData calendar, Schedule day, CupMatchBase? fixture)
    {
        var isPayDay = day == calendar.GetPayDay();
        matchDay.Owner.SetActive(fixture != null);
        settlement.SetActive(isPayDay);
        moon.SetActive(!isPayDay);
        Text.text = $"{DateTexts.MonthAndDay(day.Date)}\n{DateTexts.Weekday(day.Date)}";
    }
}
