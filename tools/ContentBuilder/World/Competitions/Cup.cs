namespace ContentBuilder.World.Competitions;

/// <summary>The rules of a cup and its editions. Formats are the words of the game's table.</summary>
/// <param name="Key">Names the cup everywhere: tables, texts, saves.</param>
/// <param name="Teams">Who may take part or be put in.</param>
public sealed record Cup(string Key, CupKind Kind, IReadOnlyList<string> Teams, IReadOnlyList<Edition> Editions)
{
    public int Groups { get; init; } = 1;
    public string GroupFormat { get; init; } = "single";
    public string KnockoutFormat { get; init; } = "oneMatch";
    public bool ThirdPlace { get; init; }
    public bool AwayGoals { get; init; }
    public string DrawRule { get; init; } = "FirstRound";
    public bool BestThirds { get; init; }

    /// <summary>Days that a season must set aside for it. Only its final is always one match.</summary>
    public int Rounds
    {
        get
        {
            if (Kind == CupKind.ClubWorldCup) return 3;
            var size = Editions[0].Groups[0].Count;
            var groupRounds = Groups == 1 ? 0 : GroupFormat == "single" ? size - 1 : size * 2 - 2;
            var teams = Groups == 1 ? size : Groups * 2 + (BestThirds ? 4 : 0);
            var steps = int.Log2(teams);
            return groupRounds + (steps - 1) * (KnockoutFormat == "oneMatch" ? 1 : 2) + 1;
        }
    }
}
