using System.Text.RegularExpressions;

namespace Platform.Tests;

/// <summary>What no compiler sees: the platform layer serves any game, and one folder of the game speaks to the match engine.</summary>
public sealed partial class BordersTests
{
    // words that also mean something else here, such as match, pitch, goal and player, prove nothing
    private static readonly HashSet<string> Football =
    [
        "football", "soccer", "team", "squad", "club", "league", "season", "career", "fixture", "stadium", "referee", "goalkeeper",
        "striker", "defender", "midfielder", "ball", "offside", "penalty", "kickoff", "halftime", "jersey", "coach", "transfer",
    ];

    [Fact]
    public void Platform_knows_no_football()
    {
        Assert.Empty(Lines("src/Platform", NamesFootball));
        Assert.Empty(Lines("src/Platform.Desktop", NamesFootball));
        Assert.NotEmpty(Lines("src/Football", NamesFootball));
    }

    [Fact]
    public void The_game_writes_to_the_match_engine_from_one_folder_only()
    {
        var writers = Lines("src/Game/Match/Engine", WritesToEngine).ToList();
        Assert.NotEmpty(writers);
        Assert.Equal(writers.Order(), Lines("src/Game", WritesToEngine).Order());

        static bool WritesToEngine(string line) => line.Contains("WriteMessage(") || line.Contains("send_message(");
    }

    private static IEnumerable<string> Lines(string folder, Predicate<string> bad)
    {
        var top = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(top, "Halvorine.slnx"))) top = Path.GetDirectoryName(top)!;
        return
            from file in Directory.EnumerateFiles(Path.Combine(top, folder), "*.cs*", SearchOption.AllDirectories)
            from line in File.ReadLines(file).Select((text, i) => (Text: text, Number: i + 1))
            where bad(line.Text)
            select $"{Path.GetRelativePath(top, file)}:{line.Number}: {line.Text.Trim()}";
    }

    private static bool NamesFootball(string line) =>
        Words().Matches(line).Any(static w => w.Value.ToLowerInvariant() is var word && (Football.Contains(word) || Football.Contains(word.TrimEnd('s'))));

    /// <summary>The words of plain text and those within names like TeamId.</summary>
    [GeneratedRegex("[A-Z]?[a-z]+|[A-Z]+(?![a-z])")]
    private static partial Regex Words();
}
