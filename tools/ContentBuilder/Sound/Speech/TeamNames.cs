using ContentBuilder.World;

namespace ContentBuilder.Sound.Speech;

/// <summary>The teams that an English voice can name: all countries, and the clubs of England.</summary>
internal static class TeamNames
{
    private const string Nations = "nations.csv", Clubs = "clubs/England.csv";

    private static readonly HashSet<string> WithArticle = ["Netherlands", "Czech Republic", "United States", "United Arab Emirates"];

    public static IReadOnlyList<string> Sources { get; } = [.. new[] { Nations, Clubs }.Select(static file => "tools/ContentBuilder/World/Data/" + file)];

    /// <summary>For the home team its name, which leaves the sentence open, and for the guests the rest of it.</summary>
    public static IEnumerable<Line> Lines =>
        from row in Data.Table(Nations).Concat(Data.Table(Clubs))
        let file = row[0].Replace(' ', '_')
        let name = row[0].Replace('_', ' ')
        let spoken = WithArticle.Contains(name) ? "the " + name : name
        from line in new[] { new Line("vfx_home_" + file, 1, spoken), new Line("vfx_away_" + file, 1, $"against {spoken}.") }
        select line;
}
