/*
 * Turns the configured rounds into a plan that can be stored, and a stored plan into calendar
 * days. Arrange draws one date for each round, makes room for the club world cup, parts matches
 * that stand too close and only then moves all into the season's year. Days works from the stored
 * plan alone. Both need at least one match, as they read the first entry.
 */
using Srv;

namespace HV;

/// <summary>Places the rounds of a season on dates, and makes the list of its days.</summary>
internal static class SeasonPlan
{
    private const int Week = 7, DaysUntilPay = 5, December = 12;

    private readonly record struct Entry(DateTime KickOff, int MatchType);

    /// <param name="cups">The editions of the level's cups, in their order.</param>
    public static List<FixtureData> Arrange(List<FixtureConfig> rounds, List<FACupGroupsData> cups, bool includeClubWorldCup, int year, Rng rng)
    {
        // The place counts from 1 and so equals the cup's MatchType; without such a cup, -1 + 1
        // gives 0.
        var clubWorldCup = cups.FindLastIndex(static cup => cup.IsClubWorldCup) + 1;
        var entries = InOrder(rounds.GroupBy(static round => round.Key).SelectMany(Draw));
        if (clubWorldCup > 0) entries = MakeRoomFor(clubWorldCup, entries);
        entries = PartClashes(entries);

        var shift = StartIn(year, entries[0].KickOff) - entries[0].KickOff;
        // Rounds are numbered by final order within their own competition: league, cup, league
        // gives 1, 1, 2. A cup that skips rounds still starts at 1.
        return [.. entries.Select((entry, i) => new FixtureData
        {
            DateTimestamp = Utils.SecondsSince2022(entry.KickOff + shift),
            MatchType = entry.MatchType,
            Round = entries.Take(i + 1).Count(earlier => earlier.MatchType == entry.MatchType),
        })];

        IEnumerable<Entry> Draw(IGrouping<string, FixtureConfig> competition)
        {
            var cup = cups.FindLast(edition => edition.type == competition.Key);
            if (cup is { IsClubWorldCup: true } && !includeClubWorldCup) return [];
            var matchType = cup == null ? Schedule.LeagueMatch : cups.LastIndexOf(cup) + 1;
            // Sorting comes before Skip, so that the earliest rounds are the ones left out.
            var played = competition.OrderBy(static round => round.dates[0]).Skip(cup?.SkipedKnockoutRound ?? 0);
            return played.Select(round => new Entry(rng.Pick(round.dates), matchType));
        }
    }

    /// <summary>Whole months around the plan. One plan always gives the same days.</summary>
    public static List<Schedule> Days(IList<FixtureData> plan)
    {
        List<Schedule> matches = [.. plan.Select(MatchDay)];
        var first = matches[0].Date;
        var last = matches[^1].Date;
        // A last match in May ends the calendar on 9 June, one in December on 10 January. The pay
        // day, at the latest the 5th of the next month, still fits in.
        var end = new DateTime(last.Year, last.Month, last.Month == December ? 10 : 9).AddMonths(1);
        var payDay = last.Date.AddDays(DaysUntilPay);
        // The seed comes from the plan, and only days without match or pay draw from it. One more
        // draw would change the rest days after it.
        var rng = new Rng(plan[0].DateTimestamp);
        var days = new List<Schedule>();
        for (var day = new DateTime(first.Year, first.Month, 1); day <= end; day = day.AddDays(1))
            days.Add(matches.Find(match => match.Date.Date == day) ?? new Schedule(day == payDay ? ScheduleType.Pay : RestDay(rng), Schedule.NoMatch, day, 0));
        return days;
    }

    private static Schedule MatchDay(FixtureData entry) => new(ScheduleType.Match, entry.MatchType, Utils.DateSince2022(entry.DateTimestamp), entry.Round);
    private static ScheduleType RestDay(Rng rng) => rng.Range(0, 2) == 0 ? ScheduleType.DayOff : ScheduleType.Training;
    private static List<Entry> InOrder(IEnumerable<Entry> entries) => [.. entries.OrderBy(static entry => entry.KickOff)];
    private static Entry Later(Entry entry, int weeks) => entry with { KickOff = entry.KickOff.AddDays(weeks * Week) };
    private static bool Clash(Entry earlier, Entry later) => (later.KickOff.Date - earlier.KickOff.Date).Days <= 1;

    /// <summary>All else waits a week for the cup, or two when a match stands right before it.</summary>
    private static List<Entry> MakeRoomFor(int cup, List<Entry> entries)
    {
        var first = entries.FindIndex(entry => entry.MatchType == cup);
        if (first < 0) return entries;
        var isTight = first > 0 && Clash(entries[first - 1], entries[first]);
        var from = isTight ? first - 1 : first;
        // With a match on day 9 and the cup on days 10 and 13, the match goes to day 23. It may
        // pass cup rounds, hence the new sorting.
        return InOrder(entries.Select((entry, i) => i >= from && entry.MatchType != cup ? Later(entry, isTight ? 2 : 1) : entry));
    }

    /// <summary>Each clash puts off the rest of the season by a week.</summary>
    private static List<Entry> PartClashes(List<Entry> entries)
    {
        var parted = new List<Entry>();
        var weeks = 0;
        foreach (var (i, entry) in entries.Index())
        {
            // Unmoved dates are compared, since both neighbours carry the same delay so far. Days
            // 1, 2, 3, 10 become 1, 9, 17, 24.
            if (i > 0 && Clash(entries[i - 1], entry)) weeks++;
            parted.Add(Later(entry, weeks));
        }
        return parted;
    }

    /// <summary>The same weekday and full hour, in the same week of another year.</summary>
    private static DateTime StartIn(int year, DateTime first)
    {
        // AddDays turns 29 February into 1 March where the year lacks it. Weeks start on Sunday,
        // so a Saturday whose date now falls on a Sunday moves on by 6 days.
        var day = new DateTime(year, first.Month, 1).AddDays(first.Day - 1);
        return day.AddDays(first.DayOfWeek - day.DayOfWeek).AddHours(first.Hour);
    }
}
