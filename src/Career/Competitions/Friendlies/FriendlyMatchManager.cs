using Srv;

namespace HV;

/// <summary>One match between any two teams.</summary>
public sealed partial class FriendlyMatchManager : Singleton<FriendlyMatchManager>, IMatchManager
{
    private static readonly float[] DifficultyOption = [0, 2.5f, 5, 7.5f, 10];

    private readonly MatchManagerHelper m_helper = new(static () => 1, MatchManagerType.Friendly);

    public FriendlyMatchManager()
    {
        var file = LocalArchivesManager.FriendlyArchives;
        PlayerManager = new PlayerManager(file.Data.Playerdatabase, file, null);
        LeaguePlayerManager = new PlayerManager(file.Data.LeaguePlayerdatabase, file, null);
        TeamDataManager = new TeamDataManager(PlayerManager, file.Data.Teamdatabase, file);
        TeamDataManager.SetPlayerManagerSupplier(id => id < TeamDataManager.FirstClub ? PlayerManager : LeaguePlayerManager);
        foreach (var team in TeamDataManager.AllProtos) TeamDataManager.GetTeamDataById(team.id);
    }

    /// <summary>The players of national teams. Those of clubs are apart, as a player may be in both.</summary>
    public PlayerManager PlayerManager { get; }
    public PlayerManager LeaguePlayerManager { get; }
    public TeamDataManager TeamDataManager { get; }

    /// <summary>The first friendly of all, played at the lowest difficulty.</summary>
    public bool InTeaching { get; private set; }

    public List<CupMatchBase> Matchs => m_helper.Matchs;
    public Event OnMatchDataUpdate => m_helper.OnMatchDataUpdate;
    public TeamsData? UserTeamData { get => m_helper.UserTeamData; set => m_helper.UserTeamData = value; }
    public int Round => 1;
    public int MaxRound => 1;
    public MatchManagerType Type => MatchManagerType.Friendly;
    public string Name => StringLoader.Instance.GetString("friendly");
    public int GlobalId => 2_000_000;
    public RegionalLeague? RegionalLeague => null;
    public MatchSnapshot MatchSnapshot { get; } = new(false, "friendly");
    public float EnergyConsumptionPerMinutes => 0;
    public float EnergyRecoveryPerRound => 0;

    /// <summary>What is set is only stored; friendlies follow the common difficulty.</summary>
    public int DifficultySetting { get => CommonDifficulty.Value; set => EasySave.SetInt("FriendlyDifficulty", value); }

    public float Difficulty() => InTeaching ? 0 : DifficultyOption[DifficultySetting];
    public string RoundName(int round) => "";
    public CupMatchBase? GetNextMatch() => m_helper.GetNextMatch();
    public List<CupMatchBase> GetMatchByRound(int round) => m_helper.GetMatchByRound(round);
    public void RecordUserMatch(int homeScore, int awayScore) => m_helper.RecordUserMatch(homeScore, awayScore);

    /// <summary>Lets the same teams play again.</summary>
    public void ResetCurrentRound()
    {
        if (GetNextMatch() is not { } match) return;
        // only the first friendly is an easy one
        if (match.IsFinished) InTeaching = false;
        (match.HomeScore, match.AwayScore, match.IsFinished) = (0, 0, false);
    }

    /// <summary>Puts another team into the match. The user always plays the home side.</summary>
    public void ChangeTeams(int id, bool isHome)
    {
        var match = Matchs[0];
        if (isHome)
        {
            match.HomeId = id;
            match.HomeJersey = 0;
            UserTeamData = match.homeTeam;
        }
        else
        {
            match.AwayId = id;
            match.AwayJersey = 0;
        }
    }

    private void createMatch(TeamsData home, TeamsData away)
    {
        UserTeamData = home;
        Matchs.Clear();
        Matchs.Add(new FriendlyMatch(0, new MatchData { HomeId = home.id, AwayId = away.id, Round = 1 }, this));
    }

    // One match has nothing to draw, to advance or to count.
    public void ResetCup() { }
    public void ArrangeUserTeam(int id) { }
    public void UpdateToNextRound() { }
    public void FinishCurrentRound() { }
    public void ChangeUserForamtion(string foramtion) { }
    public void RecordStatistics(CupMatchBase.MatchSettlementData data) { }
}
