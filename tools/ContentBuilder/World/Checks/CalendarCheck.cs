/*
 * Compares the days in one table of fixtures with the rounds that its league and cups need, after
 * matching the dates and times within each row.
 */
namespace ContentBuilder.World.Checks;

/// <summary>A season must set aside one day for each round of its league and cups.</summary>
internal static class CalendarCheck
{
    public static void Check(GameTables tables, string file, int leagueRounds, string cupList, Faults faults)
    {
        if (!tables.Has(file))
        {
            faults.Add($"{file} is missing");
            return;
        }
        var rounds = tables.Read(file, skipHeader: false)[1..];
        foreach (var row in rounds) faults.Expect(row[0].Split(',').Length == row[2].Split('|').Length, $"{file}: dates and times of {row[0]} don't match");

        var planned = rounds.CountBy(r => r[1]).ToDictionary();
        // Only the part of an entry before its first comma names the cup. A cup listed twice
        // throws here.
        var wanted = cupList.Split('|').Select(c => c.Split(',')[0]).ToDictionary(cup => cup, cup => CupShape.Of(tables, cup).Rounds);
        wanted["league"] = leagueRounds;
        // The union also finds days for a competition that isn't wanted and cups without a day,
        // since a key missing on one side counts as 0.
        foreach (var key in planned.Keys.Union(wanted.Keys))
            faults.Expect(planned.GetValueOrDefault(key) == wanted.GetValueOrDefault(key),
                $"{file}: {planned.GetValueOrDefault(key)} days for {wanted.GetValueOrDefault(key)} rounds of {key}");
    }
}
