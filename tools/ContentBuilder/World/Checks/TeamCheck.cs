/*
 * Checks the teams, their squads and their kits. Faults looks at ids and names first, then sends
 * each team to CheckSquad and, if it plays, its two kits to CheckKit. Teams that don't play still
 * need a proper first line-up but are spared the limits on squad size, shirt numbers and ability.
 * The faults go into one list, in the order of the checks.
 */
using HV;
using Schema.Rules;

namespace ContentBuilder.World.Checks;

internal static class TeamCheck
{
    /// <summary>Teams that the game's code names by number, and one that its lists hide.</summary>
    private static readonly int[] Needed = [150, 151, 10001, 10026, 19999];
    /// <summary>
    /// Refused as a team's id even where KitIds.IsHome accepts it.
    /// </summary>
    private const int Hidden = 20024;

    /// <summary>Eleven and a bench to make changes from.</summary>
    private const int FewestPlayers = 18;

    private const int MostPlayers = 25;

    public static Faults Faults(GameTables tables)
    {
        var faults = new Faults();
        faults.ExpectUnique(tables.Teams.Select(t => t.Id), "team id");
        faults.ExpectUnique(tables.Teams.Select(t => t.Key), "team name");
        foreach (var id in Needed) faults.Expect(tables.Teams.Any(t => t.Id == id), $"team {id} is missing");
        // Finds squads whose team has no row in the team table, which the loop over the teams
        // below would pass by.
        foreach (var squad in tables.Squads.Where(s => tables.Teams.All(t => t.Id != s.Key))) faults.Add($"squad of unknown team {squad.Key}");
        foreach (var team in tables.Teams)
        {
            CheckSquad(tables, team, faults);
            if (!team.Plays) continue;
            // 19999 is let through whatever IsHome says.
            faults.Expect((KitIds.IsHome(team.Id) && team.Id != Hidden) || team.Id == 19999, $"{team.Key}: no team may have the id {team.Id}");
            foreach (var kit in (ReadOnlySpan<int>)[KitIds.Home(team.Id), KitIds.Away(team.Id)]) CheckKit(tables, kit, faults);
        }
        return faults;
    }

    private static void CheckSquad(GameTables tables, StoredTeam team, Faults faults)
    {
        var squad = tables.Squads[team.Id].ToArray();
        var eleven = squad.Where(p => p.Role != UIRole.SUB).ToArray();
        faults.Expect(eleven.Length == 11, $"{team.Key}: {eleven.Length} players in the first line-up");
        // The list pattern also fails for an empty squad, without indexing into it.
        faults.Expect(squad is [{ Role: UIRole.GK }, ..], $"{team.Key}: the goalkeeper doesn't come first");
        faults.ExpectUnique(eleven.Select(p => p.Role), $"{team.Key}, role");
        faults.Expect(!eleven.Any(p => p.Role is UIRole.LF or UIRole.CF or UIRole.RF), $"{team.Key}: a role that stored line-ups can't hold");
        faults.ExpectUnique(squad.Select(p => p.Player), $"{team.Key}, player");
        foreach (var place in squad) faults.Expect(tables.PlayerById.ContainsKey(place.Player), $"{team.Key}: player {place.Player} is missing");
        // From here on each player is known, which the lookup for the ability relies on; an
        // unknown one has been reported just above.
        if (!team.Plays || squad.Any(p => !tables.PlayerById.ContainsKey(p.Player))) return;

        faults.Expect(squad.Length is >= FewestPlayers and <= MostPlayers, $"{team.Key}: {squad.Length} players");
        faults.ExpectUnique(squad.Select(p => p.Number), $"{team.Key}, shirt number");
        faults.ExpectUnique(squad.Select(p => tables.PlayerById.GetValueOrDefault(p.Player)?.Name ?? $"{p.Player}"), $"{team.Key}, name");
        faults.Expect(squad.All(p => p.Number is >= 1 and <= 99), $"{team.Key}: a shirt number outside 1 to 99");
        // Each of the eleven is rated at the position of his role, and integer division drops the
        // remainder: 885 / 11 gives 80.
        var ability = eleven.Sum(p => Rating(tables.PlayerById[p.Player], p.Role)) / 11;
        faults.Expect(ability == team.Ability, $"{team.Key}: ability {team.Ability}, its players give {ability}");
    }

    private static int Rating(StoredPlayer player, UIRole role) => PlayerRating.At(RolePosition.Of(role), player.Attributes, player.Position);

    private static void CheckKit(GameTables tables, int kit, Faults faults)
    {
        var table = $"teamAvatar/{kit}.csv";
        if (!tables.Has(table))
        {
            faults.Add($"kit {kit} is missing");
            return;
        }
        // The header stays in, so rows 1 and 2 are the first two after it. The count is tested
        // first, which keeps the indexing within the list.
        var rows = tables.Read(table, skipHeader: false);
        faults.Expect(rows.Count >= 3 && rows[1].Count == 12 && rows[2].Count == 12, $"kit {kit}: wrong number of rows or cells");
    }
}
