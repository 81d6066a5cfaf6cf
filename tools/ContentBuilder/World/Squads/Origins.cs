using Platform;

namespace ContentBuilder.World.Squads;

/// <summary>Which country a club's player comes from.</summary>
internal static class Origins
{
    public static Nation Draw(Club club, Rng dice)
    {
        // Half as many foreigners on the second level, a quarter on the third.
        if (!dice.Chance(club.Home.Foreigners >> club.Level)) return club.Home.Nation;
        return Nation.All[dice.Weighted(Weights(club.Home))];
    }

    private static readonly Dictionary<LeagueNation, int[]> Cache = LeagueNation.All.ToDictionary(home => home, Count);

    private static int[] Weights(LeagueNation home) => Cache[home];

    private static int[] Count(LeagueNation home) => [.. Nation.All.Select(n => Weight(home, n))];

    private static int Weight(LeagueNation home, Nation from)
    {
        if (from == home.Nation) return 0;
        var skill = Math.Max(1, from.MenStrength - 62);
        var near = home.Neighbours.Contains(from.Name) ? 8 : from.Continent == home.Nation.Continent ? 2 : 1;
        return skill * skill * near;
    }
}
