namespace ContentBuilder.World;

/// <summary>A country whose clubs play in leagues of three levels.</summary>
public sealed class LeagueNation
{
    private LeagueNation(List<string> row, int index)
    {
        Nation = Nation.Named(row[0]);
        Strength = int.Parse(row[1]);
        Foreigners = int.Parse(row[2]);
        Neighbours = row[3].Split(' ');
        KickOffs = row[4];
        Weather = row[5];
        Clubs = Club.Of(this, firstId: 20101 + index * 100);
    }

    /// <summary>The table's order gives the clubs their ids: only ever append.</summary>
    public static IReadOnlyList<LeagueNation> All { get; } = [.. Data.Table("leagues.csv").Select((row, i) => new LeagueNation(row, i))];

    public Nation Nation { get; }
    public string Name => Nation.Name;

    /// <summary>Added to the strength of the top clubs.</summary>
    public int Strength { get; }

    /// <summary>Share of foreign players at top clubs in per cent.</summary>
    public int Foreigners { get; }

    /// <summary>Where most of the foreigners come from.</summary>
    public IReadOnlyList<string> Neighbours { get; }

    /// <summary>Times on Saturday and on Sunday.</summary>
    public string KickOffs { get; }

    /// <summary>Weights by weather name, as the game reads them.</summary>
    public string Weather { get; }

    public IReadOnlyList<Club> Clubs { get; }

    public IReadOnlyList<Club> Level(int level) => [.. Clubs.Where(c => c.Level == level)];
}
