/*
 * Tells the kind of a team from its id alone and lists the built teams of a save by kind, nation
 * or continent. Each list is a new one, so changing it leaves AllTeamDatas as it is.
 */
namespace HV;

public partial class TeamDataManager
{
    private const int AfterPools = 1000, FirstNational = 10_000, AfterClubs = 30_000;

    /// <summary>Never listed by kind or nation.</summary>
    private const int Hidden = 20_024;

    public const int FirstClub = 20_000;

    /// <summary>
    /// 150 is System, 10000 NationalTeam and 20000 Club; 1000 to 9999 and 30000 upwards fit no kind
    /// and give All.
    /// </summary>
    public static TeamType GetTeamType(int id) => id switch
    {
        < AfterPools => TeamType.System,
        >= FirstNational and < FirstClub => TeamType.NationalTeam,
        >= FirstClub and < AfterClubs => TeamType.Club,
        _ => TeamType.All,
    };

    /// <summary>This and the other lists hold only teams that were built before.</summary>
    public List<TeamsData> GetTeamsByType(TeamType type) => [.. Of(type).Where(static team => team.id != Hidden)];

    public List<TeamsData> GetTeamsByNation(string nation, TeamType type) =>
        [.. Of(type).Where(team => team.Nation == nation && team.id != Hidden)];

    public List<TeamsData> GetTeamsByContinents(string continent, TeamType type) =>
        [.. Of(type).Where(team => team.classification == continent)];

    /// <summary>
    /// All lets every team through, also those whose id fits no kind.
    /// </summary>
    private IEnumerable<TeamsData> Of(TeamType type) => AllTeamDatas.Where(team => type == TeamType.All || GetTeamType(team.id) == type);
}
