using ContentBuilder.World.Kits;

namespace ContentBuilder.World;

/// <summary>A club as its founders left it: the squad is drawn from this.</summary>
/// <param name="Level">0 is the top league.</param>
/// <param name="Strength">Mean rating of the first eleven.</param>
/// <param name="Charge">The figure on the badge.</param>
public sealed record Club(
    int Id, string Name, string Short, string Town, LeagueNation Home, int Level, int Strength,
    TeamColours Colours, ShirtDesign Shirt, string Charge)
{
    /// <summary>Clubs of the three levels. Match counts, bonuses and incomes of the game are made for these sizes.</summary>
    public static IReadOnlyList<int> LevelSizes { get; } = [18, 14, 10];

    private static readonly int[] Strengths =
    [
        82, 80, 79, 78, 76, 75, 74, 73, 72, 72, 71, 70, 70, 69, 69, 68, 67, 66,
        72, 71, 70, 70, 69, 69, 68, 67, 67, 66, 65, 64, 63, 62,
        66, 65, 64, 63, 62, 61, 60, 59, 58, 57,
    ];

    public static IReadOnlyList<Club> Of(LeagueNation home, int firstId) =>
        [.. Data.Table($"clubs/{home.Name}.csv").Select((row, i) => Read(home, row, i, firstId + i))];

    private static Club Read(LeagueNation home, List<string> row, int place, int id)
    {
        var level = place < LevelSizes[0] ? 0 : place < LevelSizes[0] + LevelSizes[1] ? 1 : 2;
        // Lower down, football differs less from country to country.
        var strength = Strengths[place] + home.Strength * (4 - level) / 4;
        return new(
            id, row[0], row[1], row[2], home, level, strength,
            TeamColours.Parse(row[3]), Enum.Parse<ShirtDesign>(row[4], ignoreCase: true), row[5]);
    }
}
