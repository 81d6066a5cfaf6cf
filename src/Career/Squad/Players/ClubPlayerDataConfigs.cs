namespace HV;

/// <summary>A player's place in a squad: shirt, gloves and roles.</summary>
public sealed class ClubPlayerDataConfigs
{
    private static List<ClubPlayerDataConfigs> allConfigs = [];
    private static Dictionary<int, List<ClubPlayerDataConfigs>> teamMap = [];

    public int team { get; private init; }
    public int playerId { get; private init; }
    public string coatNumberStyle { get; private init; } = "";
    public EditableCoatNumber coatNumberValue { get; private init; } = null!;
    public string glove { get; private init; } = "";

    /// <summary>His roles in the team's formations, parted by commas.</summary>
    public string pos { get; private init; } = "";

    public static void Load()
    {
        allConfigs = [.. Util.ReadCsv("gamedata/ClubPlayer.csv", true).Select(Deserialization)];
        teamMap = allConfigs.GroupBy(row => row.team).ToDictionary(team => team.Key, team => team.ToList());
    }

    public static ClubPlayerDataConfigs? GetConfigById(int team, int id) =>
        teamMap.GetValueOrDefault(team)?.Find(row => row.playerId == id);

    public static List<ClubPlayerDataConfigs> GetConfigByTeam(int team)
    {
        if (teamMap.TryGetValue(team, out var rows)) return [.. rows];
        Log.Error($"lost team {team}");
        return [];
    }

    /// <summary>The row of the goalkeeper, else the first.</summary>
    public static ClubPlayerDataConfigs? GetConfigByTeam(int team, bool isGK)
    {
        var rows = teamMap.GetValueOrDefault(team) ?? [];
        return rows.Find(row => row.pos == "GK") ?? rows.FirstOrDefault();
    }

    /// <summary>The row that dresses a player, and his number; a player without a number gets one.</summary>
    public static ClubPlayerDataConfigs? GetConfigByClubPlayer(ClubPlayer player, out string number)
    {
        if (player.CoatNum == 0 && GetConfigById(player.TeamId, player.id) is { } own)
        {
            number = own.coatNumberValue.Value;
            return own;
        }
        if (player.CoatNum == 0) player.CoatNum = Rng.Shared.Range(1, 99);
        number = player.CoatNum.ToString();
        return GetConfigByTeam(player.TeamId, false);
    }

    private static ClubPlayerDataConfigs Deserialization(List<string> row)
    {
        int team = IntUS.Parse(row[0]), player = IntUS.Parse(row[1]);
        var shirt = row[2].Split('/');
        return new ClubPlayerDataConfigs
        {
            team = team,
            playerId = player,
            coatNumberStyle = shirt[0],
            coatNumberValue = new EditableCoatNumber(team, player, shirt[1]),
            glove = row[3],
            pos = row[4],
        };
    }
}
