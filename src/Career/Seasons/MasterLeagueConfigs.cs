namespace HV;

/// <summary>The tables of the master league, and the players whom a club keeps when one begins.</summary>
public sealed class MasterLeagueConfigs : Singleton<MasterLeagueConfigs>
{
    public const int RemainingAmount = 3;
    public const string LeagueVariantPath1_0 = "gamedata/MasterLeague/League_variant.csv";
    public const string CupRulesConfigPath1_0 = "gamedata/MasterLeague/CupRulesConfig_variant.csv";

    /// <summary>Attack, defence and midfield, in the order in which they are served.</summary>
    private static readonly UIPosition[][] Lines =
    [
        [UIPosition.CF, UIPosition.SS, UIPosition.LW, UIPosition.RW, UIPosition.AM],
        [UIPosition.LB, UIPosition.RB, UIPosition.LWB, UIPosition.RWB, UIPosition.CB],
        [UIPosition.CM, UIPosition.LM, UIPosition.RM],
    ];

    /// <summary>The players that the table names for a club, if any.</summary>
    public Dictionary<int, List<int>?> AllClub { get; private set; } = [];

    public void Load() => AllClub = DefinitionTable.Read("gamedata/MasterLeague/MasterLeaguePlayer.csv", skipHeadline: true, ReadClub).ToDictionary();

    /// <summary>Those of the table, else the best of each line in turn; fewer when the lines have no more.</summary>
    public List<ClubPlayer> GetRemainingPlayers(TeamsData team)
    {
        if (AllClub.GetValueOrDefault(team.id) is { Count: RemainingAmount } named) return team.Players.FindAll(player => named.Contains(player.id));
        var best = team.Players.OrderByDescending(static player => player.Rating()).ToList();
        var turns = Lines.SelectMany(line => best.Where(player => line.Contains(player.position[0])).Index());
        return [.. turns.OrderBy(static turn => turn.Index).Select(static turn => turn.Item).Take(RemainingAmount)];
    }

    private static (int Club, List<int>? Players) ReadClub(List<string> row) =>
        (IntUS.Parse(row[0]), row[1].Length > 0 ? [.. row[1].Split('|').Select(IntUS.Parse)] : null);
}
