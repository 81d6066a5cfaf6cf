namespace HV;

/// <summary>The definition of a league.</summary>
public sealed partial record LeagueProto
{
    public int id { get; private init; }

    /// <summary>Its unedited value is the league's key in saves and tables.</summary>
    public EditableName name { get; private init; } = null!;

    /// <summary>The teams that start in it: the first of <see cref="OptionalTeams"/>.</summary>
    public int[] teams => OptionalTeams[..capacity];

    public int[] OptionalTeams { get; private init; } = [];
    public int capacity { get; private init; }
    public string Nation { get; private init; } = "";
    public EditableSpirit flag { get; private init; } = null!;
    public MatchFormat Mode { get; private init; }

    /// <summary>The trophies of the champion, the best scorer and the best assister.</summary>
    public string CupTexture { get; private init; } = "";
    public string shooterCupTexture { get; private init; } = "";
    public string assisterCupTexture { get; private init; } = "";

    /// <summary>Places at the top that go up.</summary>
    public int qualifiedSlots { get; init; }

    /// <summary>Places at the bottom that go down.</summary>
    public int relegationSlots { get; init; }

    /// <summary>The type of each cup, and how many places lead to it; below 0 everybody plays.</summary>
    public List<HVKeyValuePair<string, int>> Cups { get; private init; } = [];

    public ConfigVariantID variantID { get; private init; }
    public string Type => $"league_{id}";

    /// <summary>The number of rounds.</summary>
    public int Round => Mode switch
    {
        MatchFormat.DoubleRoundRobin or MatchFormat.DoubleRoundReversedRobin => 2 * (capacity - 1),
        MatchFormat.RoundRobin => capacity - 1,
        _ => 0,
    };

    /// <summary>Saves with a career from before the present tables keep the ones with which it began.</summary>
    internal static bool UsesOldTables => EasySave.GetInt("config_version", -1) == -1;

    /// <summary>0 for a cup that the league doesn't lead to.</summary>
    public int GetCupCondition(string cup) => Cups.Find(entry => entry.key == cup)?.value ?? 0;

    /// <summary>The cups must be loaded before.</summary>
    public static List<LeagueProto> LoadFromFile() =>
        DefinitionTable.Read(UsesOldTables ? "gamedata/League.csv" : "gamedata/League_new.csv", skipHeadline: true, Deserialization);

    public static LeagueProto Deserialization(List<string> row)
    {
        var id = IntUS.Parse(row[0]);
        var capacity = IntUS.Parse(row[3]);
        return new LeagueProto
        {
            id = id,
            name = new EditableName(ArchivesType.League, id, row[1], row[1]),
            OptionalTeams = ParseEnoughTeams(row[2], capacity),
            capacity = capacity,
            Nation = row[4],
            flag = new EditableSpirit(ArchivesType.League, id, Const.SpriteAtlas2DTexture, row[5]),
            Mode = (MatchFormat)IntUS.Parse(row[6]),
            CupTexture = row[7],
            qualifiedSlots = Math.Max(IntUS.Parse(row[8]), 0),
            relegationSlots = Math.Max(capacity - IntUS.Parse(row[9]) + 1, 0),
            Cups = ParseCups(row[10]),
            shooterCupTexture = row[11],
            assisterCupTexture = row[12],
        };
    }

    public static int[] ParseTeams(string text) => DefinitionTable.Teams(text);

    /// <summary>The league as one kind of career plays it.</summary>
    public LeagueProto CreateVariant(List<string> row, ConfigVariantID variantID)
    {
        if (variantID is not (ConfigVariantID.MasterLeague1_0 or ConfigVariantID.SimpleLeague1_0)) return new LeagueProto { id = id, name = name };
        var size = IntUS.Parse(row[3]);
        return this with
        {
            OptionalTeams = ParseEnoughTeams(row[2], size),
            capacity = size,
            qualifiedSlots = IntUS.Parse(row[4]),
            relegationSlots = size - IntUS.Parse(row[5]) + 1,
            Cups = variantID == ConfigVariantID.SimpleLeague1_0 ? ParseCups(row[6]) : Cups,
            variantID = variantID,
        };
    }

    private static int[] ParseEnoughTeams(string text, int capacity)
    {
        var teams = ParseTeams(text);
        return teams.Length >= capacity ? teams : throw new InvalidDataException($"lost team capacity:{capacity} OptionalTeams:{teams.Length}");
    }

    private static List<HVKeyValuePair<string, int>> ParseCups(string text) => text.Split('|') is [not "", ..] cups ? [.. cups.Select(ParseCup)] : [];

    private static HVKeyValuePair<string, int> ParseCup(string text)
    {
        var parts = text.Split(',');
        if (FACupManager.Instance.GetProtoByType(parts[0]) == null) throw new InvalidDataException($"the cup '{parts[0]}' has no edition");
        return new HVKeyValuePair<string, int>(parts[0], IntUS.Parse(parts[1]));
    }
}
