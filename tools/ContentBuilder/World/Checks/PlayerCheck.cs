/*
 * Checks the stored players and what careers need to make new ones. Faults tests each player
 * alone, then the teams they stand in, then the name lists, and last whether looks and positions
 * are covered. The checks share one list of faults and carry on after an entry is added.
 */
using HV;
using Schema.Rules;

namespace ContentBuilder.World.Checks;

internal static class PlayerCheck
{
    private const int Market = 151, FirstGenerated = 300000;

    public static Faults Faults(GameTables tables)
    {
        var faults = new Faults();
        faults.ExpectUnique(tables.Players.Select(p => p.Id), "player id");
        foreach (var player in tables.Players) CheckPlayer(player, faults);
        CheckClubs(tables, faults);
        CheckNames(tables, faults);

        var looks = tables.Read("gamedata/PlayerAppearance.csv").Select(r => int.Parse(r[0])).ToArray();
        // Sorted ids must match one for one, so a player without a look, a look without a player
        // and a repeat in one table fail alike.
        faults.Expect(looks.Order().SequenceEqual(tables.Players.Select(p => p.Id).Order()), "looks and players don't match");
        // Relies on the order of UIPosition: the loop runs from GK up to, but not including, SUB.
        // SS is exempt, and women don't count as models.
        for (var position = UIPosition.GK; position < UIPosition.SUB; position++)
            faults.Expect(position is UIPosition.SS || tables.Players.Any(p => p.Position == position && !p.IsFemale),
                $"careers have no model for a new {position}");
        return faults;
    }

    private static void CheckPlayer(StoredPlayer p, Faults faults)
    {
        var rating = PlayerRating.At(p.Position, p.Attributes, p.Position);
        faults.Expect(rating == p.Rating, $"player {p.Id}: rating {p.Rating}, his abilities give {rating}");
        faults.Expect(p.Name.Length > 0 && p.Attributes.Balance > 0, $"player {p.Id} is incomplete");
        // Integer division by 10000 drops the last four digits of the birthday, which leaves the
        // year.
        faults.Expect(p.Birthday / 10000 == p.YearOfBirth, $"player {p.Id}: two years of birth");
        faults.Expect(p.Id is > 0 and < FirstGenerated, $"player {p.Id}: ids from {FirstGenerated} on belong to careers");
        // Only the low four bits are tested: 17 & 15 is 1 and passes, while 3 fails.
        faults.Expect((p.Foot & 15) is 1 or 2, $"player {p.Id}: unknown foot");
    }

    private static void CheckClubs(GameTables tables, Faults faults)
    {
        // A player may stand in one club or in the team Market, not in both. Other teams are left
        // out, so a club's player may appear there too.
        var clubs = tables.Teams.Where(t => t.IsClub || t.Id == Market).SelectMany(t => tables.Squads[t.Id]).Select(p => p.Player);
        faults.ExpectUnique(clubs, "player in several clubs");
        foreach (var team in tables.Teams.Where(t => t.Plays))
        {
            var women = tables.Squads[team.Id].Count(p => tables.PlayerById.TryGetValue(p.Player, out var player) && player.IsFemale);
            faults.Expect(women == 0 || women == tables.Squads[team.Id].Count(), $"{team.Key}: men and women in one team");
        }
    }

    /// <summary>New players of careers get their names from these lists.</summary>
    private static void CheckNames(GameTables tables, Faults faults)
    {
        var regions = tables.Read("gamedata/PlayersGenerater/RegionalData.csv");
        var areas = tables.Read("gamedata/PlayersGenerater/lastname.csv").Select(r => r[2]).ToHashSet();
        faults.ExpectUnique(regions.Select(r => r[0]), "nation in the name regions");
        foreach (var nation in tables.Nations.Append("UNITED STATES")) faults.Expect(regions.Any(r => r[0] == nation), $"no name region for {nation}");
        // Area 1 is needed even if no region names it. Except drops repeats, so an area is
        // reported once.
        foreach (var area in regions.SelectMany(r => r[1].Split(',')).Append("1").Except(areas)) faults.Add($"no last names for area {area}");
        faults.Expect(tables.Read("gamedata/PlayersGenerater/firstname.csv").All(r => r[1].EndsWith(' ')),
            "a first name without the blank that parts it from the last name");
    }
}
