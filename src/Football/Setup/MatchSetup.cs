namespace Football;

/// <summary>Everything that is fixed before a match begins.</summary>
internal sealed class MatchSetup
{
    public const int MostOnPitch = 11;
    private const int LargestSquad = 60;

    public MatchSetup(MatchConfig config, ulong seed)
    {
        if (config.TeamData.Count != 2) throw new ArgumentException($"a match needs two teams, not {config.TeamData.Count}");
        Seed = seed;
        Tuning = new Tuning(config.ConfigString);
        Teams = [ReadTeam(config, 0), ReadTeam(config, 1)];
        GameTeam = config.UserControlTeamId == 1 ? 1 : 0;
        UserTeam = Tuning.ComputerPlaysAll ? -1 : GameTeam;
        FirstKickOff = config.StartTeamId == 1 ? 1 : 0;
        ExtraTime = config.HasExtraTime;
        Penalties = config.HasPenalties;
        Debug = config.Debug;
        if (config.FirstLegScores.Count == 2) FirstLeg = [config.FirstLegScores[0], config.FirstLegScores[1]];
        if (config.MatchProgress is { } progress && config.StartPhase != MatchPhase.PreMatch)
            Resume = new ResumePoint(config.StartPhase, config.MatchState, [.. config.BallPosition], progress);
    }

    public ulong Seed { get; }
    public Tuning Tuning { get; }
    public TeamSetup[] Teams { get; }

    /// <summary>The side that the game manages: its formation changes and refreshments are for this one.</summary>
    public int GameTeam { get; }

    /// <summary>The side that the user plays, -1 when the computer plays both.</summary>
    public int UserTeam { get; }

    public int FirstKickOff { get; }
    public bool ExtraTime { get; }
    public bool Penalties { get; }

    /// <summary>Frames also tell what only developers see.</summary>
    public bool Debug { get; }

    public int[] FirstLeg { get; } = [0, 0];
    public ResumePoint? Resume { get; }

    private TeamSetup ReadTeam(MatchConfig config, int team)
    {
        var data = config.TeamData[team];
        if (data.Players.Count is 0 or > LargestSquad) throw new ArgumentException($"a squad of {data.Players.Count} can't play");
        var wanted = config.PlayerCount.Count > team ? config.PlayerCount[team] : MostOnPitch;
        var starters = Math.Clamp(wanted, 1, Math.Min(MostOnPitch, data.Players.Count));
        return new([.. data.Players.Select(p => new Profile(p, Tuning))], starters, FormationText.Read(data.FormationXml));
    }
}
