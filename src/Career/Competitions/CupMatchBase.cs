using Srv;

namespace HV;

/// <summary>One fixture of any competition.</summary>
public abstract partial class CupMatchBase
{
    /// <param name="id">The place of the record in the competition's list.</param>
    protected CupMatchBase(int id, MatchData matchData, IMatchManager matchManager, CupMatchBase? firstLeg = null)
    {
        MatchManager = matchManager;
        Id = id;
        DetailType = matchData.DetailType;
        homeScore = matchData.HomeScore;
        awayScore = matchData.AwayScore;
        shootOut = (matchData.HomeShootOut, matchData.AwayShootOut);
        round = matchData.Round;
        isFinished = matchData.IsFinished;
        homeId = matchData.HomeId;
        awayId = matchData.AwayId;
        homeTeam = GetTeam(homeId);
        awayTeam = GetTeam(awayId);
        HasExtraTime = matchData.HasExtraTime;
        HasPenalties = matchData.HasPenalties;
        CheckAwayGoal = matchData.CheckAwayGoal;
        FirstLeg = firstLeg;
        Goals = matchData.Goals;
        Assists = matchData.Assists;
        scheduleInfo = new MatchScheduleInfo(this);
        Highlight = new HighlightArchive(this);
    }

    public abstract MatchType Type { get; }
    public IMatchManager MatchManager { get; }
    public int Id { get; }

    /// <summary>The league's id, the cup's id in knock-out rounds, else 0.</summary>
    public int DetailType { get; }

    public TeamsData homeTeam { get; private set; }
    public TeamsData awayTeam { get; private set; }
    public int homeId { get; private set; }
    public int awayId { get; private set; }

    /// <summary>With the goals of a shoot-out.</summary>
    public int homeScore { get; private set; }
    public int awayScore { get; private set; }

    /// <summary>The goals of the shoot-out alone; both are 0 without one.</summary>
    public (int Home, int Away) shootOut { get; private set; }

    /// <summary>From 1.</summary>
    public int round { get; private set; }

    public bool isFinished { get; private set; }

    /// <summary>Goals by player id, kept in the stored record.</summary>
    public IDictionary<int, int> Goals { get; }
    public IDictionary<int, int> Assists { get; }

    /// <summary>The kits chosen for the match, 0 until then.</summary>
    public int HomeJersey { get; set; }
    public int AwayJersey { get; set; }

    /// <summary>The first leg when this is the second.</summary>
    public CupMatchBase? FirstLeg { get; }

    public bool HasExtraTime { get; set; }
    public bool HasPenalties { get; set; }
    public bool CheckAwayGoal { get; set; }
    public MatchScheduleInfo scheduleInfo { get; }
    public HighlightArchive Highlight { get; }

    /// <summary>The score before a simulated shoot-out.</summary>
    public int homeScoreInNormalTime { get; internal set; }
    public int awayScoreInNormalTime { get; internal set; }

    public int HomeScore { get => homeScore; set => Change(() => homeScore = value); }
    public int AwayScore { get => awayScore; set => Change(() => awayScore = value); }
    public (int Home, int Away) ShootOut { get => shootOut; set => Change(() => shootOut = value); }
    public int Round { get => round; set => Change(() => round = value); }
    public int HomeId { get => homeId; set => Change(() => homeTeam = GetTeam(homeId = value)); }
    public int AwayId { get => awayId; set => Change(() => awayTeam = GetTeam(awayId = value)); }

    public bool IsFinished
    {
        get => isFinished;
        set
        {
            if (value && HasMatchSnapshot) MatchSnapshot.Delete();
            Change(() => isFinished = value);
        }
    }

    /// <summary>-1 when the user plays no part in the competition.</summary>
    public int UserTeamId => MatchManager.UserTeamData?.id ?? -1;

    /// <summary>Null when the user doesn't play this fixture.</summary>
    public TeamsData? UserTeam => homeId == UserTeamId ? homeTeam : awayId == UserTeamId ? awayTeam : null;
    public TeamsData? Opponent => homeId == UserTeamId ? awayTeam : awayId == UserTeamId ? homeTeam : null;

    /// <summary>Writes the fixture into its stored record.</summary>
    public abstract void Save();

    private void Change(Action change)
    {
        change();
        Save();
    }

    private TeamsData GetTeam(int id) =>
        MatchManager.TeamDataManager.GetTeamDataById(id) ?? throw new InvalidDataException($"Fixture {Id} names the unknown team {id}.");
}
