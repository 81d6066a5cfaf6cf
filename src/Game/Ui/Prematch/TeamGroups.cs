namespace HV;

/// <summary>Teams sorted for choosing: national teams by continent, clubs by country, women's teams by continent.</summary>
public sealed class TeamGroups
{
    public const int Nations = 0, Clubs = 1, Women = 2;

    private readonly List<TeamGroup>[] groups = [[], [], []];

    /// <param name="teams">Groups and the teams in them keep this order.</param>
    public TeamGroups(IEnumerable<TeamsData> teams)
    {
        foreach (var team in teams)
        {
            var (kind, name) = PlaceOf(team);
            var group = groups[kind].Find(g => g.Name == name);
            if (group == null) groups[kind].Add(group = new TeamGroup(name));
            group.Teams.Add(team.id);
        }
    }

    public IReadOnlyList<TeamGroup> this[int kind] => groups[kind];

    public static (int Kind, string Group) PlaceOf(TeamsData team) =>
        team.id >= TeamDataManager.FirstClub ? (Clubs, team.Nation) : (team.IsFemale ? Women : Nations, team.classification);
}
