/*
 * Runs one cup by tying three things together: the stored record in archive, the edition in
 * CupProto with its groups and rules, and the live matches held by the helper. Initialize must
 * come first, because it sets the record and rebuilds the live matches from it; CreateNewCup may
 * then replace them with freshly drawn fixtures. The stored and the live matches keep the same
 * order, so a match's id is its place in either list.
 */
using Srv;

namespace HV;

/// <summary>One cup, standing alone in a file of its own or as part of a career.</summary>
public sealed partial class FACup : IMatchManager, ICupMatchManager
{
    private readonly MatchManagerHelper helper;
    private MatchArchiveHelper matchArchiveHelper = null!;

    public FACup(int Id, LocalArchives storer)
    {
        this.Id = Id;
        this.storer = storer;
        // Round is passed as a function because archive is still null here; each call reads the
        // record's current round.
        helper = new MatchManagerHelper(() => Round, MatchManagerType.FACup);
        MatchSnapshot = new MatchSnapshot(enable: true, "Cup/" + storer.FileName);
    }

    public int Id { get; }
    public int GlobalId => Id;

    /// <summary>The edition. The cup swaps teams in it, so it keeps a copy of what it is given.</summary>
    public FACupGroupsData CupProto { get; set => field = value.Clone(); } = null!;

    public WorldCupData archive { get; private set; } = null!;
    public LocalArchives storer { get; }
    public RegionalLeague? RegionalLeague { get; private set; }
    public PlayerManager PlayerManager { get; private set; } = null!;
    public TeamDataManager TeamDataManager { get; private set; } = null!;
    public MatchSnapshot MatchSnapshot { get; }
    public MatchManagerType Type => helper.Type;
    public Event OnMatchDataUpdate => helper.OnMatchDataUpdate;
    public TeamsData? UserTeamData { get => helper.UserTeamData; set => helper.UserTeamData = value; }
    public List<CupMatchBase> Matchs => helper.Matchs;
    /// <summary>
    /// Relies on the group matches standing first in Matchs: eight groups of four playing once give
    /// 3 rounds * 2 matches * 8 groups, so the first 48 belong here and the rest to KnockoutMatchs.
    /// </summary>
    public List<CupMatchBase> GroupMatchs => [.. Matchs.Take(CupProto.GroupStageMatchsCount)];
    public List<CupMatchBase> KnockoutMatchs => [.. Matchs.Skip(CupProto.GroupStageMatchsCount)];
    public int Round => archive.Data.Round;
    public int MaxRound => CupProto.MaxRound;
    public int DifficultySetting => CommonDifficulty.Value;
    public float EnergyConsumptionPerMinutes => CompetitionRules.EnergyPerMinute;
    public float EnergyRecoveryPerRound => CompetitionRules.EnergyPerRound;

    /// <summary>When it was played last, in seconds since 1970.</summary>
    public long RecordTime
    {
        get => archive.RecordTm;
        set
        {
            archive.RecordTm = value;
            storer.MarkDirty();
        }
    }

    private CupRules Rules => CupProto.rules;
    private bool HasUser => archive.Data.UserTeamId >= 1;

    public void Initialize(WorldCupData archive, FACupGroupsData CupProto, PlayerManager playerManager, TeamDataManager teamDataManager)
    {
        this.archive = archive;
        this.CupProto = CupProto;
        PlayerManager = playerManager;
        TeamDataManager = teamDataManager;
        archive.Data ??= new CupData();
        matchArchiveHelper = new MatchArchiveHelper(archive.Data.Matchs);
        Matchs.Clear();
        // Stored order matters: AddFixture finds a first leg only among the matches already added.
        foreach (var record in archive.Data.Matchs) AddFixture(record);
        UserTeamData = HasUser ? teamDataManager.GetTeamDataById(archive.Data.UserTeamId) : null;
        foreach (var (src, target) in archive.ReplacedTeam) ReplaceTeam(src, target);
        // The copy made by the setter is passed, not the parameter of the same name, because
        // TakeTeams writes team ids into the groups and could otherwise change an edition that
        // other cups share.
        GroupFixtures.TakeTeams(this.CupProto, archive.Data.Matchs);
        UpdateRanks();
    }

    /// <summary>
    /// Has to be called before CreateNewCup for a career's cup, since that resets the team data
    /// when no career is set.
    /// </summary>
    public void SetRegionalLeague(RegionalLeague career) => RegionalLeague = career;

    /// <summary>Draws the first fixtures anew, without the user.</summary>
    public void CreateNewCup()
    {
        archive.Data.Matchs.Clear();
        Matchs.Clear();
        // The edition may have been swapped since the record was made, so its id is stored again;
        // loading looks the edition up by it.
        archive.CupId = CupProto.id;
        archive.Data.Round = 1;
        archive.WinningStreak = 0;
        archive.ReplacedTeam.Clear();
        DropUser();
        if (Rules.HasGroup) CreateGroupMatchs();
        else CreateFirstKnockoutRound();
        if (RegionalLeague == null) TeamDataManager.Reset(resetPlayers: true);
        GroupStatistics.Clear();
        UpdatePlayerRank();
        MatchSnapshot.Delete();
    }

    public void ResetCup() => CreateNewCup();

    /// <summary>A career's cup keeps its edition and the teams swapped into it, whatever it is offered.</summary>
    public void ResetProto(FACupGroupsData? proto) { }

    public CupMatchBase? GetNextMatch() => helper.GetNextMatch();
    public List<CupMatchBase> GetMatchByRound(int round) => helper.GetMatchByRound(round);
    public CupMatchBase? GetUserMatchByRound(int round) => helper.GetUserMatchByRound(round);
    public CupMatchBase? GetLastUserMatch() => Matchs.FindLast(static match => match.UserTeam != null);
    /// <summary>
    /// With three group rounds, round 3 gives false and 4 true; without groups the limit is 0, so
    /// round 1 is already true. A club world cup counts as knock-out throughout, though its
    /// GroupStageRound is 1.
    /// </summary>
    public bool CupStage(int round) => CupProto.IsClubWorldCup || (round == -1 ? Round : round) > CupProto.GroupStageRound;
    public void SaveMatch(int id, CupMatchBase match) => matchArchiveHelper.SaveMatch(id, match, storer);
    public void ChangeUserForamtion(string foramtion) { }

    public void RecordUserMatch(int homeScore, int awayScore)
    {
        // Held before recording, so that the streak is worked out from the match just scored and
        // not from a later one.
        if (GetNextMatch() is not { } match) return;
        helper.RecordUserMatch(homeScore, awayScore);
        archive.WinningStreak = WinningStreak.After(archive.WinningStreak, match);
    }

    /// <summary>
    /// Clears just the match that GetNextMatch returns, not the other matches of the round.
    /// </summary>
    public void ResetCurrentRound()
    {
        if (GetNextMatch() is not { } match) return;
        match.HomeScore = match.AwayScore = 0;
        match.ShootOut = default;
        match.IsFinished = false;
    }

    public void RecordStatistics(CupMatchBase.MatchSettlementData data)
    {
        MatchManagerHelper.SettlePlayerInfo(data, this);
        RecoverStaminaWhenFinishMatch(data);
    }

    public void RecoverStaminaWhenFinishMatch(CupMatchBase.MatchSettlementData data) => CompetitionRules.RecoverStamina(data);

    /// <summary>
    /// Clears the stored id along with the team, because Initialize restores the team from any id
    /// of 1 or more.
    /// </summary>
    private void DropUser()
    {
        archive.Data.UserTeamId = -1;
        UserTeamData = null;
        storer.MarkDirty();
    }

    private void AddMatch(MatchData record)
    {
        archive.Data.Matchs.Add(record);
        AddFixture(record);
    }

    /// <summary>A stored second leg holds a copy of its first, whose result may be out of date.</summary>
    private void AddFixture(MatchData record)
    {
        var firstLeg = record.FirstLeg is { } first
            ? Matchs.Find(match => match.round == first.Round && match.homeId == first.HomeId && match.awayId == first.AwayId)
            : null;
        Matchs.Add(new FACupMatch(Matchs.Count, record, this, firstLeg));
    }
}
