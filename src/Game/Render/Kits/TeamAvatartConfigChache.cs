using Schema.Rules;

namespace HV;

/// <summary>The kit files that have been read, by kit id.</summary>
public static class TeamAvatartConfigChache
{
    private static readonly Dictionary<int, List<List<string>>> kits = [];
    private static readonly Dictionary<int, List<string>> heads = [];

    /// <summary>The goalkeeper's row, then the outfield players'.</summary>
    public static List<List<string>> GetTeamAvatarConfig(int teamAvatarId)
    {
        if (kits.TryGetValue(teamAvatarId, out var known)) return known;
        var rows = Util.ReadCsv($"teamAvatar/{teamAvatarId}.csv", false);
        heads[teamAvatarId] = rows[0];
        rows.RemoveAt(0);
        return kits[teamAvatarId] = rows;
    }

    /// <summary>The first cell holds the kit's two colours.</summary>
    public static List<string> GetTeamAvatarConfigHead(int teamAvatarId)
    {
        GetTeamAvatarConfig(teamAvatarId);
        return heads[teamAvatarId];
    }

    public static bool HasTeamAvatarConfig(int teamAvatarId) => kits.ContainsKey(teamAvatarId);

    /// <summary>Reads both kits of these teams.</summary>
    public static void Load(IEnumerable<int> avatarIds)
    {
        foreach (var id in avatarIds)
        {
            GetTeamAvatarConfig(id);
            GetTeamAvatarConfig(KitIds.Away(id));
        }
    }

    public static void Load(IEnumerable<TeamsProto> teams) => Load(teams.Select(static team => team.id));

    /// <summary>Friendly matches need all teams, so their manager loads them.</summary>
    public static void Load() => _ = FriendlyMatchManager.Instance;
}
