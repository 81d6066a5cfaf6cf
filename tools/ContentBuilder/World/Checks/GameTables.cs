/*
 * Loads players, teams and squads once, in the constructor, and offers them to the checks as lists
 * and lookups; Read fetches other tables as rows of text, afresh at each call. The constructor's
 * order matters: Path needs files, and the dictionaries are built from the lists before them. Path
 * throws for a missing table, so a check that wants to report it asks Has first.
 */
using HV;
using Schema.Rules;

namespace ContentBuilder.World.Checks;

/// <summary>The tables as the game reads them.</summary>
internal sealed class GameTables
{
    private const string Folder = "Assets/GameData/excels/";
    private readonly ContentFiles files;

    public GameTables(ContentFiles files)
    {
        this.files = files;
        (Nations, Players) = PlayerReader.Read(Path("gamedata/Players.bytes"));
        // DistinctBy keeps the first player of each id, so that ToDictionary doesn't throw and the
        // repeat can still be reported from Players.
        PlayerById = Players.DistinctBy(p => p.Id).ToDictionary(p => p.Id);
        Teams = [.. Read("gamedata/Teams.csv").Select(r => new StoredTeam(int.Parse(r[0]), r[1], r[2], r[4], r[6], int.Parse(r[10])))];
        TeamByKey = Teams.DistinctBy(t => t.Key).ToDictionary(t => t.Key);
        // The lookup gives an empty squad for a team without rows.
        Squads = Read("gamedata/ClubPlayer.csv").Select(Place).ToLookup(p => p.Team);
    }

    public IReadOnlyList<string> Nations { get; }
    public IReadOnlyList<StoredPlayer> Players { get; }
    public IReadOnlyDictionary<int, StoredPlayer> PlayerById { get; }
    public IReadOnlyList<StoredTeam> Teams { get; }
    public IReadOnlyDictionary<string, StoredTeam> TeamByKey { get; }
    public ILookup<int, StoredPlace> Squads { get; }

    public List<List<string>> Read(string table, bool skipHeader = true) => CsvText.Rows(File.ReadAllText(Path(table)), skipHeader);
    public bool Has(string table) => files.Has(Folder + table);

    private string Path(string table) => files.Find(Folder + table) ?? throw new FileNotFoundException($"The table {table} is missing.");

    /// <summary>
    /// The third cell joins digit style and shirt number: a/10 gives style a and number 10.
    /// </summary>
    private static StoredPlace Place(List<string> row)
    {
        var number = row[2].Split('/');
        return new(int.Parse(row[0]), int.Parse(row[1]), number[0], int.Parse(number[1]), row[3], Enum.Parse<UIRole>(row[4]));
    }
}
