namespace ContentBuilder.World.Competitions;

/// <summary>One level of a country's league.</summary>
/// <param name="Id">Stored in saves. The game's data editor falls back on league 2.</param>
/// <param name="FirstRelegated">Place from which clubs go down, counted from 1; one past the last for none.</param>
/// <param name="Cups">Cup keys with the place that the user's club must beat to qualify; -1 always qualifies, 0 only a cup won does.</param>
public sealed record League(
    int Id, string Key, LeagueNation Nation, int Level, IReadOnlyList<Club> Clubs, int Promoted, int FirstRelegated, string Cups)
{
    private const int MovingClubs = 3;

    public static IReadOnlyList<League> All { get; } =
        [.. LeagueNation.All.SelectMany((nation, n) => Enumerable.Range(0, Club.LevelSizes.Count).Select(level => Of(nation, n, level)))];

    /// <summary>The letter by which the game's windows call the level.</summary>
    public char Letter => "ABC"[Level];

    public static string KeyOf(LeagueNation nation, int level) => $"{nation.Name}_{"ABC"[level]}";

    private static League Of(LeagueNation nation, int index, int level)
    {
        var clubs = nation.Level(level);
        var isLast = level == Club.LevelSizes.Count - 1;
        return new(
            2 + index * 3 + level, KeyOf(nation, level), nation, level, clubs,
            level == 0 ? 0 : MovingClubs,
            isLast ? clubs.Count + 1 : clubs.Count - MovingClubs + 1,
            level == 0 ? TopCups(nation) : $"{nation.Name}_Cup,-1|{nation.Name}_SuperCup,0");
    }

    private static string TopCups(LeagueNation nation)
    {
        var continent = nation.Nation.Continent;
        return $"{nation.Name}_Cup,-1|{continent}_Champions,4|{nation.Name}_SuperCup,1|{continent}_InterCup,0|ClubWorldCup,0";
    }
}
