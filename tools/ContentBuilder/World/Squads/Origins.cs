using Platform;

namespace ContentBuilder.World.Squads;

/// <summary>Which country a club's player comes from.</summary>
internal static class Origins
{
    /// <summary>National teams below this strength send hardly anybody abroad.</summary>
    private const int Unknown = 62;

    public static Nation Draw(Club club, int rating, Rng dice)
    {
        // Half as many foreigners on the second level, a quarter on the third.
        if (!dice.Chance(club.Home.Foreigners >> club.Level)) return club.Home.Nation;
        return Nation.All[dice.Weighted([.. Nation.All.Select(from => Weight(club.Home, from, rating))])];
    }

    /// <summary>The better the player, the more likely he comes from a great football country.</summary>
    private static int Weight(LeagueNation home, Nation from, int rating)
    {
        if (from == home.Nation) return 0;
        var skill = Math.Max(1, from.MenStrength - Math.Max(Unknown, rating - 10));
        var near = home.Neighbours.Contains(from.Name) ? 8 : from.Continent == home.Nation.Continent ? 2 : 1;
        return skill * skill * near;
    }
}
