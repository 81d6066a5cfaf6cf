using ContentBuilder.World.Squads;
using HV;

namespace ContentBuilder.World.Competitions;

/// <summary>The three men who stay when a master league scatters a club's squad: they give the club its face.</summary>
internal static class KeptPlayers
{
    /// <summary>The star, the best young player and the best defender.</summary>
    public static IEnumerable<int> Of(Team club)
    {
        var field = club.Squad.Select(p => p.Player).Where(p => p.Position != UIPosition.GK).OrderByDescending(p => p.Rating).ThenBy(p => p.Id).ToList();
        yield return Take(field, _ => true);
        yield return Take(field, p => p.Age <= 22);
        yield return Take(field, p => p.Position is UIPosition.CB or UIPosition.LB or UIPosition.RB or UIPosition.LWB or UIPosition.RWB);
    }

    private static int Take(List<Footballer> field, Predicate<Footballer> wish)
    {
        var player = field.Find(wish) ?? field[0];
        field.Remove(player);
        return player.Id;
    }
}
