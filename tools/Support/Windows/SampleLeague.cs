using Srv;

namespace Support.Windows;

/// <summary>A season between some teams, half of it played, for pictures of tables and rounds.</summary>
public sealed class SampleLeague : IMatchManager
{
    private readonly Rng rng = new(5);
    private readonly List<TeamsData> teams;

    public SampleLeague(List<TeamsData> teams)
    {
        this.teams = teams;
        UserTeamData = teams[0];
        MatchManagerHelper.GenerateGroupMatchs(LeagueProto.MatchFormat.DoubleRoundRobin, teams.Select(static team => team.id), Add);
        foreach (var team in teams) team.SetRankState(this, rng.Range(-1, 2));
    }

    public List<CupMatchBase> Matchs { get; } = [];
    public Event OnMatchDataUpdate { get; } = new();
    public TeamsData? UserTeamData { get; }
    public int Round => 12;
    public int MaxRound => 2 * (teams.Count - 1);
    public MatchManagerType Type => MatchManagerType.FACup;
    public string Name => "";
    public int GlobalId => 1;
    public PlayerManager PlayerManager => FriendlyMatchManager.Instance.PlayerManager;
    public TeamDataManager TeamDataManager => FriendlyMatchManager.Instance.TeamDataManager;
    public RegionalLeague? RegionalLeague => null;
    public MatchSnapshot MatchSnapshot => FriendlyMatchManager.Instance.MatchSnapshot;
    public int DifficultySetting => 0;
    public float EnergyConsumptionPerMinutes => 0;
    public float EnergyRecoveryPerRound => 0;

    /// <summary>The best team first.</summary>
    public List<PointRaceStatistics> Table()
    {
        foreach (var team in teams) team.MatchStatistics(GlobalId).Reset();
        foreach (var match in Matchs)
        {
            match.homeTeam.Accumulation(match);
            match.awayTeam.Accumulation(match);
        }
        return [.. teams.Select(team => team.MatchStatistics(GlobalId)).OrderByDescending(static row => (row.score, row.goalDifference))];
    }

    public CupMatchBase SecondLeg(CupMatchBase first) =>
        new SampleLeg(Matchs.Count, new MatchData { HomeId = first.awayId, AwayId = first.homeId, Round = first.round + 1 }, this, first);

    public float Difficulty() => 0;
    public string RoundName(int round) => StringLoader.Instance.GetString("round", round);
    public CupMatchBase? GetNextMatch() => GetMatchByRound(Round).Find(static match => match.UserTeam != null);
    public List<CupMatchBase> GetMatchByRound(int round) => Matchs.FindAll(match => match.round == round);
    public void CreateNewCup() { }
    public void ResetCup() { }
    public void ArrangeUserTeam(int id) { }
    public void UpdateToNextRound() { }
    public void ResetCurrentRound() { }
    public void FinishCurrentRound() { }
    public void ChangeUserForamtion(string foramtion) { }
    public void RecordUserMatch(int homeScore, int awayScore) { }
    public void RecordStatistics(CupMatchBase.MatchSettlementData data) { }

    /// <summary>Of the present round some matches are over.</summary>
    private void Add(MatchData record)
    {
        record.IsFinished = record.Round < Round || record.Round == Round && Matchs.Count % 3 == 1;
        if (record.IsFinished) (record.HomeScore, record.AwayScore) = (rng.Range(0, 4), rng.Range(0, 3));
        Matchs.Add(new FriendlyMatch(Matchs.Count, record, this));
    }

    private sealed class SampleLeg(int id, MatchData record, IMatchManager league, CupMatchBase first) : CupMatchBase(id, record, league, first)
    {
        public override MatchType Type => MatchType.FACUP;
        public override void Save() { }
    }
}
