/*
 * Reads the cup table into one rules record per row, which the cup consults for its draws,
 * rankings and difficulty. LoadFromFile empties the shared AllCups, has Deserialization build each
 * record through the parse helpers, then numbers it so that rows of one name get one id.
 * CreateVariant derives an edition's record from a loaded one by replacing just its knock-out
 * stage. Some unknown words stop the load, while others fall back to a default, so check the
 * parser of a column before adding a word to it.
 */
using static HV.LeagueProto;

namespace HV;

/// <summary>How a kind of cup is played.</summary>
public sealed partial record CupRules
{
    private const string File = "gamedata/CupRulesConfig.csv", OldMark = "Old";
    /// <summary>
    /// The key given to a lone format; as a format holds up to its key, it covers steps 1 to 100.
    /// </summary>
    private const int EveryStep = 100;

    /// <summary>The rules of the last load by their type.</summary>
    public static Dictionary<string, CupRules> AllCups { get; } = [];

    public string type { get; private init; } = "";

    /// <summary>Rules of one name share it, and with it the user's edits.</summary>
    public int id { get; private set; }

    /// <summary>
    /// Null only until Number runs, which Deserialization does before it returns a record.
    /// </summary>
    public EditableName name { get; private set; } = null!;
    public EditableSpirit icon { get; private set; } = null!;
    public string _name { get; private init; } = "";
    public string _icon { get; private init; } = "";
    public string cupTexture { get; private init; } = "";
    public DetailType detailType { get; private init; }
    public ConfigVariantID VariantID { get; private init; }

    /// <summary>All who may take part; the first <see cref="numOfPreQualifyingTeams"/> are offered to the user.</summary>
    public int[] teams { get; internal set; } = [];
    /// <summary>
    /// Not a column of the table, so it is 0 after a load until it is set; GetAllOptionalTeams caps
    /// it at the length of the teams.
    /// </summary>
    public int numOfPreQualifyingTeams { get; internal set; }
    public int[] bannedTeams { get; private init; } = [];

    public int numberOfGroups { get; private init; }
    /// <summary>
    /// A count of 1 stands for a cup without a group stage.
    /// </summary>
    public bool HasGroup => numberOfGroups != 1;
    public MatchFormat groupFormat { get; private init; }
    public List<RankSortCondition> rankSortConditions { get; private init; } = [];
    public ProgressedRules progressedRules { get; private init; }
    public KnockoutCircumventionRules circumventionRules { get; private init; }
    public KnockoutDrawRules drawRules { get; private init; }

    /// <summary>Each format holds for the steps up to its key.</summary>
    public List<HVKeyValuePair<int, KnockoutFormat>> knockoutFormat { get; private init; } = [];

    /// <summary>The number of steps that the keys of the formats are written for; 0 for those of the edition.</summary>
    public int TargetKnockoutRoundNum { get; private init; }

    public KnockoutFormat finalFormat { get; private init; }
    /// <summary>
    /// Sends the losers of the semi-finals on behind the winners, so the final comes second to last
    /// among the matches, where GetChampionTeam takes it.
    /// </summary>
    public bool HasThirdPlace { get; private init; }
    public bool checkAwayGoals { get; private init; }

    public string NameWithoutYear
    {
        get
        {
            if (name.isCustomName) return name.Value;
            var text = StringLoader.Instance.GetString(type);
            // A text equal to its key counts as missing; a type ending in "Old" then borrows the
            // text of the type without that ending.
            return text == type && type.EndsWith(OldMark, StringComparison.Ordinal) ? StringLoader.Instance.GetString(type[..^OldMark.Length]) : text;
        }
    }

    /// <summary>Third-placed teams that go on beside the first two of each group.</summary>
    internal int BestThirds
    {
        get
        {
            // The first two of each group are filled up to a power of two. Six groups send 12, the
            // root is cut to 3 and 2 << 3 is 16, so 4 thirds go on; twelve groups send 24 and need
            // 8.
            var through = 2 * numberOfGroups;
            return progressedRules == ProgressedRules.TOP_TWO ? 0 : (2 << (int)Math.Sqrt(through)) - through;
        }
    }

    /// <summary>The teams must be loaded before, if they are to be read.</summary>
    public static List<CupRules> LoadFromFile(bool LoadTeams)
    {
        AllCups.Clear();
        var ids = new Dictionary<string, int>();
        return DefinitionTable.Read(File, skipHeadline: true, row =>
        {
            var rules = Deserialization(row, LoadTeams);
            // The count is taken before the insert, so new names get 0, 1, 2 and so on, while a
            // repeated name keeps its first number.
            ids.TryAdd(rules._name, ids.Count);
            rules.Number(ids[rules._name]);
            return AllCups.TryAdd(rules.type, rules) ? rules : throw new InvalidDataException($"'{rules.type}' is defined twice");
        });
    }

    /// <summary>
    /// Needs 18 columns. Numbers, sort conditions, circumvention and draw rules throw on a bad
    /// word; progress and detail type log it and take their default.
    /// </summary>
    public static CupRules Deserialization(List<string> row, bool LoadTeams)
    {
        var rules = new CupRules
        {
            type = row[0],
            numberOfGroups = IntUS.Parse(row[1]),
            teams = LoadTeams ? ParseTeams(row[2]) : [],
            groupFormat = ParseMatchFormat(row[3]),
            HasThirdPlace = IntUS.Parse(row[4]) != 0,
            knockoutFormat = ParseSteps(row[5]),
            finalFormat = ParseKnockoutFormat(row[6]),
            checkAwayGoals = IntUS.Parse(row[7]) != 0,
            _icon = row[8],
            _name = row[9],
            rankSortConditions = [.. row[10].Split(',').Select(Enum.Parse<RankSortCondition>)],
            circumventionRules = Enum.Parse<KnockoutCircumventionRules>(row[11]),
            drawRules = Enum.Parse<KnockoutDrawRules>(row[12]),
            progressedRules = ParseProgress(row[13]),
            bannedTeams = LoadTeams && row[14].Length > 0 ? ParseTeams(row[14]) : [],
            cupTexture = row[15],
            TargetKnockoutRoundNum = IntUS.Parse(row[16]),
            detailType = Enum.GetNames<DetailType>().Contains(row[17]) ? Enum.Parse<DetailType>(row[17]) : Unknown<DetailType>("detail type", row[17]),
        };
        // Each group has just one third. Eight groups with best thirds would ask for 32 - 16 = 16
        // and are refused here, before a draw could slice past the list.
        if (rules.BestThirds > rules.numberOfGroups) throw new InvalidDataException($"{rules.BestThirds} best thirds from {rules.numberOfGroups} groups");
        // Gives a record that is read alone a name and icon; LoadFromFile numbers it again.
        rules.Number(0);
        return rules;
    }

    public static int[] ParseTeams(string text) => DefinitionTable.Teams(text);
    /// <summary>
    /// Every word but "oneMatch" means two legs, without an error.
    /// </summary>
    public static KnockoutFormat ParseKnockoutFormat(string text) => text == "oneMatch" ? KnockoutFormat.BO1 : KnockoutFormat.BO2;

    public static MatchFormat ParseMatchFormat(string text) => text switch
    {
        "single" => MatchFormat.RoundRobin,
        "double" => MatchFormat.DoubleRoundRobin,
        _ => MatchFormat.DoubleRoundReversedRobin,
    };

    /// <param name="datas">The knock-out stage of the variant; without a row it stays as it is.</param>
    public CupRules CreateVariant(List<string>? datas, ConfigVariantID variantID) => this with
    {
        knockoutFormat = datas == null ? [.. knockoutFormat] : ParseSteps(datas[2]),
        finalFormat = datas == null ? finalFormat : ParseKnockoutFormat(datas[3]),
        TargetKnockoutRoundNum = datas == null ? TargetKnockoutRoundNum : IntUS.Parse(datas[4]),
        VariantID = variantID,
    };

    /// <summary>
    /// Equal records have equal types, so this agrees with the record's equality, and it stays
    /// stable when id, name or teams are set later.
    /// </summary>
    public override int GetHashCode() => type.GetHashCode();

    /// <summary>
    /// Name and icon are built with the id, so all three must change together.
    /// </summary>
    private void Number(int number)
    {
        id = number;
        name = new EditableName(ArchivesType.Cup, id, _name, _name);
        icon = new EditableSpirit(ArchivesType.Cup, id, Const.SpriteAtlas2DTexture, _icon);
    }

    private static List<HVKeyValuePair<int, KnockoutFormat>> ParseSteps(string text)
    {
        // "oneMatch" gives the single pair 100 and BO1; "2:twoMatch|4:oneMatch" gives 2 with BO2
        // and 4 with BO1.
        if (!text.Contains('|')) return [new(EveryStep, ParseKnockoutFormat(text))];
        var steps = text.Split('|').Select(static item => item.Split(':'));
        return [.. steps.Select(static step => new HVKeyValuePair<int, KnockoutFormat>(IntUS.Parse(step[0]), ParseKnockoutFormat(step[1])))];
    }

    private static ProgressedRules ParseProgress(string text) => text switch
    {
        "TopTwo" => ProgressedRules.TOP_TWO,
        "TopTwoAndBestOfThird" => ProgressedRules.TOP_TWO_AND_BEST_OF_THIRD,
        _ => Unknown<ProgressedRules>("progressed rules", text),
    };

    private static T Unknown<T>(string what, string word) where T : struct
    {
        Log.Error($"unknown {what} : {word}");
        // The member with value 0, thus National or TOP_TWO.
        return default;
    }
}
