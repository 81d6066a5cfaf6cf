using Srv;

namespace HV;

/// <summary>The teams of one save, each built when first asked for.</summary>
public sealed partial class TeamDataManager(PlayerManager playerManager, ClubTeamDatabase archives, LocalArchives Store)
{
    private const int Retired = 150, Market = 151;

    private readonly Dictionary<int, TeamsData> TeamDatasMap = [];
    private Func<int, PlayerManager>? PlayerManagerSupplier;

    public PlayerManager PlayerManager { get; } = playerManager;

    /// <summary>The teams built so far, in that order.</summary>
    public List<TeamsData> AllTeamDatas { get; } = [];

    /// <summary>Players who retired this season.</summary>
    public TeamsData SystemTeam => Pool(Retired);

    /// <summary>Players without a club.</summary>
    public TeamsData MarketTeam => Pool(Market);

    /// <summary>Chooses the store of a team's players by the team's id.</summary>
    public void SetPlayerManagerSupplier(Func<int, PlayerManager> supplier) => PlayerManagerSupplier = supplier;

    /// <summary>Null when no definition has this id.</summary>
    public TeamsData? GetTeamDataById(int id)
    {
        if (TeamDatasMap.TryGetValue(id, out var known)) return known;
        if (GetProto(id) is not { } definition) return null;
        var team = new TeamsData(definition, archives.Database.GetValueOrDefault(id), PlayerManagerSupplier?.Invoke(id) ?? PlayerManager);
        archives.Database[id] = team.Archives;
        AllTeamDatas.Add(team);
        return TeamDatasMap[id] = team;
    }

    public TeamsData? LoadTeamDataById(int id) => GetTeamDataById(id);
    public TeamsData? GetSpecificTeam(int id) => GetTeamDataById(id);
    public TeamsData? GetTeamIfLoaded(int id) => TeamDatasMap.GetValueOrDefault(id);
    public TeamsData? GetTeamDataByNameKey(string key) => GetProtoByNameStrKey(key) is { } definition ? GetTeamDataById(definition.id) : null;

    /// <summary>Builds all teams that the save knows.</summary>
    public void LoadAllArchives()
    {
        foreach (var id in archives.Database.Keys.ToList()) GetTeamDataById(id);
    }

    public void MarkDirty() => Store.MarkDirty();

    public void Reset(bool resetPlayers)
    {
        foreach (var team in AllTeamDatas) team.Reset(resetPlayers);
    }

    private TeamsData Pool(int id) => GetTeamDataById(id) ?? throw new InvalidDataException($"The team table lacks {id}.");
}
