/*
 * Loads players.csv into a list of PlayerData. Load skips the headline and passes each row to
 * Read, which takes the cells by their position and leaves the age to the more forgiving Age.
 * Players is empty until Load is called.
 */
using System.Globalization;

namespace HV.PlayerTable;

/// <summary>One row of the engine's player table.</summary>
public sealed class PlayerData
{
    public int Id { get; set; }
    public int TeamId { get; set; }
    public int NationalTeamId { get; set; }
    public string FirstName { get; set; } = "";
    public string LastName { get; set; } = "";
    public string Role { get; set; } = "";
    public int Age { get; set; }
    public float BaseStat { get; set; }
    public int SkinColor { get; set; }
    public string HairStyle { get; set; } = "";
    public string HairColor { get; set; } = "";
    public float Height { get; set; }
    public float Weight { get; set; }
    public int FormationOrder { get; set; }
    public int NationalTeamFormationOrder { get; set; }
}

/// <summary>Reads a player table in the engine's form. The game ships none: its matches get their players from the squads.</summary>
public sealed class MatchData
{
    public List<PlayerData> Players { get; private set; } = [];

    public static string ConstructFormationXml(Formation formation) => formation.ToString();

    /// <summary>A faulty row ends the load with an exception; the rows before it stay.</summary>
    public void Load()
    {
        // A new list instead of a cleared one: a second load does not add to the first, and
        // whoever holds the earlier list keeps it unchanged.
        Players = [];
        foreach (var row in Util.ReadCsv("players.csv", skipHeadline: true)) Players.Add(Read(row));
        Log.Info("load matchdata sucess");
    }

    /// <summary>
    /// The order of the columns is the contract, as no header is consulted. A row needs at least 15
    /// cells; a shorter one throws.
    /// </summary>
    private static PlayerData Read(List<string> row) => new()
    {
        Id = IntUS.Parse(row[0]),
        TeamId = IntUS.Parse(row[1]),
        NationalTeamId = IntUS.Parse(row[2]),
        FirstName = row[3],
        LastName = row[4],
        Role = row[5],
        Age = Age(row[6], row),
        BaseStat = FloatUS.Parse(row[7]),
        SkinColor = IntUS.Parse(row[8]),
        HairStyle = row[9],
        HairColor = row[10],
        Height = FloatUS.Parse(row[11]),
        Weight = FloatUS.Parse(row[12]),
        FormationOrder = IntUS.Parse(row[13]),
        NationalTeamFormationOrder = IntUS.Parse(row[14]),
    };

    /// <summary>
    /// An age that is no whole number, such as "24.5", does not end the load: the cell and its row
    /// are logged and the age becomes 0.
    /// </summary>
    private static int Age(string cell, List<string> row)
    {
        if (int.TryParse(cell, CultureInfo.InvariantCulture, out var age)) return age;
        Log.Error("xxx:" + cell);
        row.ForEach(Log.Info);
        return 0;
    }
}
