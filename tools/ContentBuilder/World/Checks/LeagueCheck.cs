/*
 * Checks the leagues, and the careers that chain leagues into levels. Faults tests the league
 * table first, then runs CheckCareers for MasterLeague and for ClubMode. CheckLeague serves both
 * plain league rows and the variants that careers use, and a career's levels also go through
 * CheckExchange and CalendarCheck. They add to the one list that Faults returns.
 */
namespace ContentBuilder.World.Checks;

internal static class LeagueCheck
{
    private const int EditorLeague = 2, MostMovingClubs = 4;

    public static Faults Faults(GameTables tables)
    {
        var faults = new Faults();
        var leagues = tables.Read("gamedata/League_new.csv");
        faults.ExpectUnique(leagues.Select(l => l[0]), "league id");
        faults.ExpectUnique(leagues.Select(l => l[1]), "league name");
        faults.Expect(leagues.Any(l => l[0] == $"{EditorLeague}"), $"league {EditorLeague} is missing");
        faults.ExpectUnique(leagues.SelectMany(l => l[2].Split(',')), "club in several leagues");
        var cups = tables.Read("gamedata/CupRulesConfig.csv").ToDictionary(c => c[0]);
        foreach (var league in leagues) CheckLeague(tables, league, league[10], cups, faults);

        CheckCareers(tables, leagues, cups, "MasterLeague", faults);
        CheckCareers(tables, leagues, cups, "ClubMode", faults);
        return faults;
    }

    /// <summary>
    /// League rows and variant rows agree in cells 1 to 3 (name, clubs, places) but keep their cups
    /// in different cells, so the caller passes cupList.
    /// </summary>
    private static void CheckLeague(GameTables tables, List<string> league, string cupList, Dictionary<string, List<string>> cups, Faults faults)
    {
        var teams = league[2].Split(',');
        var capacity = int.Parse(league[3]);
        // An even number of places lets every club play in each round. There may be more clubs
        // than places.
        faults.Expect(capacity % 2 == 0 && capacity <= teams.Length, $"{league[1]}: {teams.Length} clubs for {capacity} places");
        foreach (var team in teams) faults.Expect(tables.TeamByKey.ContainsKey(team), $"{league[1]}: unknown club {team}");
        foreach (var cup in cupList.Split('|').Select(c => c.Split(',')[0])) faults.Expect(cups.ContainsKey(cup), $"{league[1]}: unknown cup {cup}");
    }

    private static void CheckCareers(GameTables tables, List<List<string>> leagues, Dictionary<string, List<string>> cups, string kind, Faults faults)
    {
        var variants = tables.Read($"gamedata/{kind}/League_variant.csv").ToDictionary(v => v[1]);
        var weather = tables.Read("gamedata/Weather.csv").Select(r => r[0]).ToHashSet();
        foreach (var career in tables.Read($"gamedata/{kind}/RegionalLeague.csv", skipHeader: false))
        {
            var levels = career[1].Split(',');
            foreach (var level in levels.Where(l => !variants.ContainsKey(l) || leagues.All(b => b[1] != l)))
            {
                faults.Add($"{kind}, {career[0]}: unknown level {level}");
                // The lookups below need each level in both tables, so the first unknown one ends
                // the check of this kind, later careers included.
                return;
            }
            // Pairs neighbours: levels A, B, C give A with B and B with C, and a single level
            // gives no pair.
            foreach (var (upper, lower) in levels.Zip(levels.Skip(1))) CheckExchange(variants[upper], variants[lower], faults);
            foreach (var level in levels)
            {
                var variant = variants[level];
                var league = leagues.First(l => l[1] == level);
                // A variant's seventh cell, where present, replaces the league's own list of cups.
                var cupList = variant.Count > 6 ? variant[6] : league[10];
                CheckLeague(tables, variant, cupList, cups, faults);
                // Each club meets every other twice, so 20 places make 38 rounds.
                CalendarCheck.Check(tables, $"gamedata/{kind}/Fixtures/{level}.csv", int.Parse(variant[3]) * 2 - 2, cupList, faults);
                faults.Expect(weather.Contains(league[4]), $"{level}: no weather for {league[4]}");
            }
        }
    }

    /// <summary>As many clubs must go up as come down, or the levels change their sizes.</summary>
    private static void CheckExchange(List<string> upper, List<string> lower, Faults faults)
    {
        // upper[5] is the highest place that goes down: with 20 places and 18 in that cell, places
        // 18 to 20 fall, which is 20 - 18 + 1 = 3 clubs.
        var down = int.Parse(upper[3]) - int.Parse(upper[5]) + 1;
        var up = int.Parse(lower[4]);
        faults.Expect(down == up && up <= MostMovingClubs, $"{upper[1]}: {down} clubs go down, {up} come up");
    }
}
