/*
 * Sorts calendar days; GetMatchBySchedule looks for a fixture on Match days only.
 */
namespace HV;

public enum ScheduleType { Match, Training, DayOff, Pay }
