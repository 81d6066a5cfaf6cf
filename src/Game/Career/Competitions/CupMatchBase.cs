namespace HV;

/// <summary>One fixture of any competition.</summary>
public class CupMatchBase
{
    public MatchScheduleInfo scheduleInfo { get; } = new();
}
