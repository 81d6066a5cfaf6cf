namespace HV;

/// <summary>The calendar of one league level.</summary>
public sealed class FixtureListData
{
    public CupMatchBase? GetCurrentDayMatch() => null;

    /// <summary>The day on which a fixture is played.</summary>
    public Schedule? GetMatchSchedule(CupMatchBase match) => null;
}
