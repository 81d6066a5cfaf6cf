namespace HV;

/// <summary>When one round of a competition may kick off.</summary>
/// <param name="Key">The league's key or the type of a cup.</param>
/// <param name="dates">The earliest first.</param>
internal sealed record FixtureConfig(string Key, List<DateTime> dates)
{
    public const string LeagueKey = "league";

    /// <summary>The rounds of a level's fixture file. Its first row holds the date from whose year all others count.</summary>
    /// <param name="cups">The types of the level's cups.</param>
    public static List<FixtureConfig> Load(string file, IReadOnlyCollection<string> cups, DateTime now)
    {
        DateTime? start = null;
        List<FixtureConfig> rounds = [.. DefinitionTable.Read(file, skipHeadline: false, Read).OfType<FixtureConfig>()];
        return rounds.Exists(static round => round.Key == LeagueKey) ? rounds : throw DefinitionTable.Fault(file, 2, "the league has no rounds");

        FixtureConfig? Read(List<string> row)
        {
            if (start is { } known) return row[0].Length == 0 ? null : Parse(row, known, cups);
            start = row[0].Length == 0 ? now : ParseStart(row);
            return null;
        }
    }

    internal static DateTime ParseStart(List<string> row)
    {
        var date = Numbers(row[0], '/', "dateStr");
        var time = new DateTime(date[0], date[1], date[2]).AddHours(IntUS.Parse(row[1]));
        return new DateTime(time.Year, 1, 1).AddHours(time.Hour);
    }

    /// <summary>Months count on from the first January: 13 is the next one.</summary>
    internal static FixtureConfig Parse(List<string> row, DateTime start, IReadOnlyCollection<string> cups)
    {
        if (row[1] != LeagueKey && !cups.Contains(row[1])) throw new InvalidDataException($"unknown competition '{row[1]}'");
        var days = row[0].Split(',').Select(static day => Numbers(day, '/', "dateStr")).Select(day => start.AddMonths(day[0] - 1).AddDays(day[1] - 1)).ToList();
        var times = row[2].Split('|');
        if (days.Count != times.Length) throw new InvalidDataException("dateStr.Length != times.Length");
        return new FixtureConfig(row[1], [.. days.Zip(times, KickOffs).SelectMany(static day => day).Order()]);
    }

    private static IEnumerable<DateTime> KickOffs(DateTime day, string times) =>
        times.Split(',').Select(static time => Numbers(time, ':', "timeStr")).Select(time => day.AddHours(time[0]).AddMinutes(time[1]));

    private static int[] Numbers(string text, char separator, string what) =>
        [.. text.Split(separator).Select(part => IntUS.TryParse(part, out var number) ? number : throw new FormatException($"{what} Format Error {text}"))];
}
