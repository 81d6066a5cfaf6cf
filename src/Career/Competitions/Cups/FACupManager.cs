using Srv;

namespace HV;

/// <summary>The rules and editions of all cups, and the cups that the user plays outside a career.</summary>
public sealed partial class FACupManager : Singleton<FACupManager>
{
    private readonly Dictionary<ConfigVariantID, ConfigVariant<CupRules>> RulesVariants = [];
    private Dictionary<string, List<FACupGroupsData>> protoMap = [];

    public List<CupRules> AllRules { get; private set; } = [];

    /// <summary>The kinds of cups that the user can start, in the order of the menu.</summary>
    public List<CupRules> singleCupModeRules { get; private set; } = [];

    public void Initialize()
    {
        AllRules = CupRules.LoadFromFile(LoadTeams: true);
        protoMap = FACupGroupsData.LoadFromFile().GroupBy(static edition => edition.type).ToDictionary(static kind => kind.Key, static kind => kind.ToList());
        const ConfigVariantID master = ConfigVariantID.MasterLeague1_0;
        RulesVariants[master] = new ConfigVariant<CupRules>(MasterLeagueConfigs.CupRulesConfigPath1_0, nameIdx: 0, CreateRulesVariant, master);
        foreach (var editions in protoMap.Values) OrderTeams(editions);
        singleCupModeRules = DefinitionTable.Read("gamedata/CupMode.csv", skipHeadline: false, row => OfferedRules(row[0]));
        OldCups.MoveToFiles();
        LoadStandaloneCups();
    }

    public CupRules? GetCupRules(string type) => AllRules.Find(rules => rules.type == type);
    public FACupGroupsData? GetCupProto(string type, int id) => protoMap.GetValueOrDefault(type)?.Find(edition => edition.id == id);
    public FACupGroupsData? RandomGetCupProto(string type) => protoMap.GetValueOrDefault(type).RandomGet();

    /// <summary>The editions of a kind of cup; null when it has none.</summary>
    public List<FACupGroupsData>? GetProtoByType(string type) => protoMap.GetValueOrDefault(type)?.ToList();

    public CupRules GetRulesVariant(string name, ConfigVariantID variantID) => RulesVariants[variantID].GetVariant(name);
    public FACupGroupsData? GetGroupVariant(string type, int id, ConfigVariantID variantId) => GetCupProto(type, id)?.CreateVariant(variantId);

    /// <summary>A drawn edition. Who went back from it without choosing a team finds it again.</summary>
    public FACupGroupsData? GetWomenWorldCup() =>
        singleCupMode.Find(cup => cup.UserTeamData == null && IsActivityCup(cup))?.CupProto ?? RandomGetCupProto(FACupGroupsData.WomenWorldCup);

    /// <summary>The cup that has a button of its own in the menu.</summary>
    public bool IsActivityCup(CupRules rules) => rules._name == FACupGroupsData.WomenWorldCup;
    public bool IsActivityCup(FACup cup) => IsActivityCup(cup.CupProto.rules);

    /// <summary>A cup of a drawn edition in an empty record. It has no fixtures yet.</summary>
    public FACup CreateCup(
        WorldCupData archive, string protoName, PlayerManager playerManager, TeamDataManager teamDataManager, ConfigVariantID variantID, LocalArchives storer)
    {
        var edition = DrawEdition(protoName);
        archive.TeamManagerId = archive.PlayerManagerId = -1;
        archive.CupType = protoName;
        archive.CupId = edition.id;
        archive.Data = new CupData();
        archive.VariantId = (int)variantID;
        archive.GlobalId = LocalArchivesManager.StaticArchive.GetCurrentGlobalCupId();
        storer.MarkDirty();
        return Load(archive, storer, playerManager, teamDataManager)!;
    }

    /// <summary>Null when the cup's edition is gone from the tables.</summary>
    public FACup? LoadFromArchive(WorldCupData data, CompetitionLocalArchives storer)
    {
        var cup = Load(data, storer, storer.PlayerManager, storer.TeamDataManager);
        if (cup == null) Log.Warn($"{storer.FileName} holds the unknown cup {data.CupType} {data.CupId}");
        return cup;
    }

    /// <summary>Gives a cup another drawn edition of its kind, for the next time it is built.</summary>
    public void ResetCup(FACup fACup) => fACup.CupProto = DrawEdition(fACup.CupProto.type);

    private FACupGroupsData DrawEdition(string type) => RandomGetCupProto(type) ?? throw new InvalidDataException("miss CupType: " + type);

    private FACup? Load(WorldCupData data, LocalArchives storer, PlayerManager players, TeamDataManager teams)
    {
        var variant = (ConfigVariantID)data.VariantId;
        var edition = variant == ConfigVariantID.None ? GetCupProto(data.CupType, data.CupId) : GetGroupVariant(data.CupType, data.CupId, variant);
        if (edition == null) return null;
        var cup = new FACup(data.GlobalId, storer);
        cup.Initialize(data, edition, players, teams);
        return cup;
    }

    private CupRules CreateRulesVariant(string name, List<string>? datas, ConfigVariantID id) =>
        DefinitionTable.Parse(MasterLeagueConfigs.CupRulesConfigPath1_0, datas ?? [], () => GetCupRules(name)!.CreateVariant(datas, id));

    private CupRules OfferedRules(string type)
    {
        var rules = GetCupRules(type) ?? throw new InvalidDataException($"unknown cup '{type}'");
        return protoMap.ContainsKey(type) ? rules : throw new InvalidDataException($"the cup '{type}' has no edition");
    }

    /// <summary>A world cup is open to all its teams; other cups only to those that play in one of their editions, which come first.</summary>
    private static void OrderTeams(List<FACupGroupsData> editions)
    {
        var rules = editions[0].rules;
        var playing = editions.SelectMany(static edition => edition.groups).SelectMany(static group => group).ToHashSet();
        var isOpen = rules.type is FACupGroupsData.WorldCup or FACupGroupsData.WomenWorldCup;
        var ordered = rules.type == FACupGroupsData.WomenWorldCup
            ? rules.teams
            : [.. rules.teams.OrderByDescending(team => isOpen || playing.Contains(team)).ThenBy(NameOf, StringComparer.CurrentCulture)];
        foreach (var edition in editions)
        {
            edition.rules.numOfPreQualifyingTeams = isOpen ? ordered.Length : playing.Count;
            edition.rules.teams = ordered;
        }

        static string NameOf(int team) => TeamDataManager.GetProto(team)!.TeamName.OrgValue;
    }
}
