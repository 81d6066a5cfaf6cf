/*
 * Loads the league definitions, builds leagues from their saved records and keeps the latest built
 * league for each id. Initialize must run before lookups, as it fills both the definitions and the
 * variant tables. CreateLeague fills in a fresh record, GetLeagueById reuses or rebuilds from an
 * existing one, and both build through Load, which picks the definition by name and variant.
 */
using Srv;

namespace HV;

/// <summary>The definitions of all leagues, and the leagues of the careers in use.</summary>
public sealed class LeagueManager : Singleton<LeagueManager>
{
    private const int UsualLeague = 2, VariantNameColumn = 1;

    private readonly Dictionary<int, League> AllLeagues = [];
    private readonly Dictionary<ConfigVariantID, ConfigVariant<LeagueProto>> Variants = [];
    private List<LeagueProto> protos = [];

    /// <summary>The user has left a match of a league that belongs to no career.</summary>
    public event Action<LeagueMatch>? OnMatchLeft;

    /// <summary>
    /// A new list each time, so callers may sort or trim it without changing the definitions held
    /// here.
    /// </summary>
    public List<LeagueProto> AllProtos => [.. protos];

    /// <summary>The league to show when the user has played none.</summary>
    public LeagueProto EPL => protos.Last(static proto => proto.id == UsualLeague);

    public void Initialize()
    {
        // Parsing looks up each named cup in FACupManager and throws if one has no edition, so the
        // cups come first.
        protos = LeagueProto.LoadFromFile();
        // Known leagues were built on the former definitions, so they go with them.
        AllLeagues.Clear();
        foreach (var id in new[] { ConfigVariantID.MasterLeague1_0, ConfigVariantID.SimpleLeague1_0 })
            Variants[id] = new ConfigVariant<LeagueProto>(VariantPath(id), VariantNameColumn, CreateVariants, id);
    }

    /// <summary>
    /// Compares the unedited name, so a league that the user renamed is still found; null if none
    /// matches.
    /// </summary>
    public LeagueProto? GetLeagueProtoByName(string name) => protos.Find(proto => proto.name.OrgValue == name);
    /// <summary>
    /// Throws for an id without a table, ConfigVariantID.None included; Definition handles that
    /// case.
    /// </summary>
    public LeagueProto GetVariants(string name, ConfigVariantID id) => Variants[id].GetVariant(name);

    /// <summary>A league without fixtures in an empty record; its first reset draws them.</summary>
    public League CreateLeague(
        LeagueData archive, LocalArchives storer, string protoName, PlayerManager playerManager, TeamDataManager teamDataManager, ConfigVariantID variantID)
    {
        archive.TeamManagerId = archive.PlayerManagerId = -1;
        // Load reads the name and variant back from the record, so both must be set before it
        // runs.
        archive.Proto = protoName;
        archive.VariantId = (int)variantID;
        archive.Lid = LocalArchivesManager.StaticArchive.GetCurrentGlobalLeagueId();
        storer.MarkDirty();
        return Load(archive.Lid, storer, archive, playerManager, teamDataManager);
    }

    /// <summary>
    /// A matching id is not enough: the known league must also hold the given record, otherwise a
    /// new one replaces it.
    /// </summary>
    public League GetLeagueById(int id, CompetitionLocalArchives storer, LeagueData archive) =>
        AllLeagues.GetValueOrDefault(id) is { } known && known.archive == archive
            ? known
            : Load(id, storer, archive, storer.PlayerManager, storer.TeamDataManager);

    internal LeagueProto Definition(string name, ConfigVariantID variant) => variant == ConfigVariantID.None ? Base(name) : GetVariants(name, variant);

    internal void MatchLeft(LeagueMatch match) => OnMatchLeft?.Invoke(match);

    private static string VariantPath(ConfigVariantID id) =>
        id == ConfigVariantID.MasterLeague1_0 ? MasterLeagueConfigs.LeagueVariantPath1_0 : MSimpleLeagueConfigs.LeagueVariantPath1_0;

    private LeagueProto Base(string name) => GetLeagueProtoByName(name) ?? throw new InvalidDataException($"unknown league '{name}'");

    private LeagueProto CreateVariants(string name, List<string>? datas, ConfigVariantID id)
    {
        if (datas == null) throw new InvalidDataException($"'{name}' has no row in {VariantPath(id)}");
        return DefinitionTable.Parse(VariantPath(id), datas, () => Base(name).CreateVariant(datas, id));
    }

    private League Load(int id, LocalArchives storer, LeagueData archive, PlayerManager players, TeamDataManager teams)
    {
        var league = new League(id, storer);
        league.Initialize(archive, Definition(archive.Proto, (ConfigVariantID)archive.VariantId), players, teams);
        // Registered only after Initialize succeeds, so a failed load leaves the earlier entry in
        // place.
        return AllLeagues[id] = league;
    }
}
