using Srv;

namespace Support.Competitions;

/// <summary>A competition with fixtures between two clubs, stored like a standalone cup.</summary>
internal sealed class SmallCup : IMatchManager
{
    public const int User = 20_101, Opponent = 20_102;

    private readonly MatchManagerHelper helper;
    private readonly NationalLocalArchives file;

    public SmallCup(MatchManagerType type, NationalLocalArchives? file = null)
    {
        this.file = file ?? LocalArchivesManager.CreateNationalArchive("small");
        helper = new MatchManagerHelper(() => Round, type) { UserTeamData = TeamDataManager.GetTeamDataById(User) };
        Add(new MatchData { HomeId = User, AwayId = Opponent, Round = 1 });
    }

    public Fixture Add(MatchData record, CupMatchBase? firstLeg = null)
    {
        var match = new Fixture(Matchs.Count, record, this, firstLeg);
        Matchs.Add(match);
        return match;
    }

    public int Round { get; set; } = 1;
    public List<CupMatchBase> Matchs => helper.Matchs;
    public Event OnMatchDataUpdate => helper.OnMatchDataUpdate;
    public TeamsData? UserTeamData => helper.UserTeamData;
    public int MaxRound => 9;
    public MatchManagerType Type => helper.Type;
    public string Name => "";
    public int GlobalId => 1;
    public PlayerManager PlayerManager => file.PlayerManager;
    public TeamDataManager TeamDataManager => file.TeamDataManager;
    public RegionalLeague? RegionalLeague => null;
    public MatchSnapshot MatchSnapshot { get; } = new(false, "small");
    public int DifficultySetting => 0;
    public float EnergyConsumptionPerMinutes => 32f / 90;
    public float EnergyRecoveryPerRound => 5;
    public float Difficulty() => 0;
    public string RoundName(int round) => "";
    public CupMatchBase? GetNextMatch() => helper.GetNextMatch();
    public List<CupMatchBase> GetMatchByRound(int round) => helper.GetMatchByRound(round);
    public void RecordUserMatch(int homeScore, int awayScore) => helper.RecordUserMatch(homeScore, awayScore);
    public void RecordStatistics(CupMatchBase.MatchSettlementData data) => MatchManagerHelper.SettlePlayerInfo(data, this);
    public void UpdateToNextRound() => Round++;
    public void CreateNewCup() { }
    public void ResetCup() { }
    public void ArrangeUserTeam(int id) { }
    public void ResetCurrentRound() { }
    public void FinishCurrentRound() { }
    public void ChangeUserForamtion(string foramtion) { }

    internal sealed class Fixture(int id, MatchData record, IMatchManager cup, CupMatchBase? firstLeg) : CupMatchBase(id, record, cup, firstLeg)
    {
        public override MatchType Type => MatchType.FACUP;
        public override void Save() { }
    }
}
