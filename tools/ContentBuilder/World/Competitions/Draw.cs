using Platform;

namespace ContentBuilder.World.Competitions;

/// <summary>Draws groups from pots of equal strength and keeps teams of one region apart.</summary>
internal static class Draw
{
    /// <summary>The first of all teams, host or favourite, opens the first group.</summary>
    /// <param name="teams">Strongest first.</param>
    /// <param name="mostOf">How many teams of a region one group may hold.</param>
    public static IReadOnlyList<IReadOnlyList<string>> Groups(
        IReadOnlyList<string> teams, int groups, Func<string, string> region, Func<string, int> mostOf, Rng dice)
    {
        while (true)
        {
            var drawn = Enumerable.Range(0, groups).Select(_ => new List<string>()).ToArray();
            if (teams.Chunk(groups).All(pot => Place(pot, drawn, region, mostOf, dice))) return [.. drawn.OrderByDescending(g => g[0] == teams[0])];
        }
    }

    private static bool Place(string[] pot, List<string>[] groups, Func<string, string> region, Func<string, int> mostOf, Rng dice)
    {
        dice.Shuffle(pot);
        var size = groups[0].Count;
        foreach (var team in pot)
        {
            var own = region(team);
            var open = groups.Where(g => g.Count == size && g.Count(t => region(t) == own) < mostOf(own)).ToArray();
            if (open.Length == 0) return false;
            dice.Pick(open).Add(team);
        }
        return true;
    }
}
