namespace HV;

public partial class TeamDataManager
{
    private static Dictionary<int, TeamsProto> byId = [];

    /// <summary>All teams of the game, by rising id.</summary>
    public static List<TeamsProto> AllProtos { get; private set; } = [];

    /// <summary>The squads must be loaded before.</summary>
    public static void Initialize()
    {
        AllProtos = [.. TeamsProto.LoadFromFile().OrderBy(static team => team.id)];
        byId = AllProtos.ToDictionary(static team => team.id);
    }

    public static TeamsProto? GetProto(int id) => byId.GetValueOrDefault(id);
    public static TeamsProto? GetProtoByNameStrKey(string key) => AllProtos.Find(team => team.TeamName.StrKey == key);
}
