/*
 * Runs one league level through a season. The record in archive holds teams, round, streak and
 * match records, while helper holds the live fixtures built over them. Initialize must come before
 * other use, since the record, the proto and the managers are null until then. CreateLeague then
 * draws new records and rebuilds the fixtures. In each round RecordUserMatch enters the user's
 * score, and UpdateToNextRound simulates the open matches, recalculates the table and moves the
 * round on or ends the season.
 */
using Srv;

namespace HV;

/// <summary>One level of a country's leagues in a season.</summary>
public sealed partial class League : IMatchManager
{
    private const int FirstGlobalId = 1_000_000, LowestClass = 2;

    /// <summary>The lowest levels read the first row, the top level the third.</summary>
    private static readonly float[,] MasterLeagueMatchDifficulty = { { 0, 0, .5f }, { 1, 1.5f, 2 }, { 2, 4, 5 }, { 4, 5, 6 }, { 6, 7, 8 } };

    private readonly MatchManagerHelper helper;
    private readonly LocalArchives storer;
    private MatchArchiveHelper matchArchiveHelper = null!;

    public League(int id, LocalArchives storer)
    {
        Id = id;
        this.storer = storer;
        // The round is passed as a function because archive is still null here and its round
        // changes later.
        helper = new MatchManagerHelper(() => Round, MatchManagerType.League);
        MatchSnapshot = new MatchSnapshot(enable: true, $"League/{id}");
    }

    public int Id { get; }
    public int GlobalId => GlobalIdOf(Id);
    public LeagueStatus Status { get; private set; }
    public LeagueProto leagueProto { get; private set; } = null!;
    public LeagueData archive { get; private set; } = null!;
    public RegionalLeague? RegionalLeague { get; private set; }
    public PlayerManager PlayerManager { get; private set; } = null!;
    public TeamDataManager TeamDataManager { get; private set; } = null!;
    public MatchSnapshot MatchSnapshot { get; }
    public List<CupMatchBase> Matchs => helper.Matchs;
    public Event OnMatchDataUpdate => helper.OnMatchDataUpdate;
    public TeamsData? UserTeamData => helper.UserTeamData;
    public MatchManagerType Type => helper.Type;
    public int Round => archive.Round;
    public int MaxRound => leagueProto.Round;
    /// <summary>
    /// A name typed by the user is shown as it is; any other is a key into the string table.
    /// </summary>
    public string Name => leagueProto.name is { isCustomName: true, Value: var typed } ? typed : StringLoader.Instance.GetString(leagueProto.name.Value);
    public int DifficultySetting => CommonDifficulty.Value;
    public float EnergyConsumptionPerMinutes => CompetitionRules.EnergyPerMinute;
    public float EnergyRecoveryPerRound => CompetitionRules.EnergyPerRound;

    /// <summary>
    /// Level 5 becomes 1_000_005, below the 2_000_000 of the friendlies, so their entries in a
    /// team's tables stay apart.
    /// </summary>
    internal static int GlobalIdOf(int id) => id + FirstGlobalId;

    public void Initialize(LeagueData archive, LeagueProto leagueProto, PlayerManager playerManager, TeamDataManager teamDataManager)
    {
        this.archive = archive;
        this.leagueProto = leagueProto;
        PlayerManager = playerManager;
        TeamDataManager = teamDataManager;
        // Gets the record's own list, which CreateLeague empties and refills but never swaps for
        // another.
        matchArchiveHelper = new MatchArchiveHelper(archive.Matchs);
        // HasUser reads archive, so the record has to be assigned first.
        helper.UserTeamData = HasUser ? teamDataManager.GetTeamDataById(archive.UserTeamId) : null;
        BuildFixtures();
    }

    public void SetRegionalLeague(RegionalLeague career) => RegionalLeague = career;

    /// <summary>Draws the fixtures of a new season.</summary>
    public void CreateLeague()
    {
        // Only a record without teams takes those of the proto; later seasons keep the teams that
        // promotion and relegation left here.
        if (archive.Teams.Count == 0)
        {
            archive.Teams.Add(leagueProto.teams);
            // Copied before the shuffle, so that FirstTeams can still give the order in which
            // teams are shown.
            BackUpTeams();
        }
        // Has to come before the fixtures are generated, as they are made from the list in its new
        // order.
        Rng.Shared.Shuffle(archive.Teams);
        archive.Matchs.Clear();
        archive.Round = 1;
        archive.WinningStreak = 0;
        MatchManagerHelper.GenerateGroupMatchs(leagueProto.Mode, archive.Teams, archive.Matchs.Add);
        foreach (var record in archive.Matchs) record.DetailType = Id;
        BuildFixtures();
        foreach (var team in TeamDatas) team.OnCompetitionStart();
        // An interrupted match of the old season must not go on among the new fixtures.
        MatchSnapshot.Delete();
    }

    /// <summary>Windows of the ended season may still ask for <see cref="UserTeamData"/>, so only the record forgets it.</summary>
    public void ResetCup()
    {
        archive.UserTeamId = -1;
        CreateLeague();
        // CreateLeague doesn't mark the store itself, so a caller that wants the new season saved
        // has to.
        storer.MarkDirty();
    }

    public CupMatchBase? GetNextMatch() => helper.GetNextMatch();
    public List<CupMatchBase> GetMatchByRound(int round) => helper.GetMatchByRound(round);
    public CupMatchBase? GetUserMatchByRound(int round) => helper.GetUserMatchByRound(round);
    public void SaveMatch(int id, CupMatchBase match) => matchArchiveHelper.SaveMatch(id, match, storer);
    public string RoundName(int round) => StringLoader.Instance.GetString("round", round == -1 ? Round : round);

    public float Difficulty()
    {
        var form = WinningStreak.Column(archive.WinningStreak);
        if (RegionalLeague is not { IsMasterLeague: true } career) return WinningStreak.Difficulty(DifficultySetting, form);
        // Level 0 reads row 2, level 1 row 1, and level 2 or lower down the pyramid row 0. Level 0
        // with form 1 thus gives 4.
        return MasterLeagueMatchDifficulty[LowestClass - Math.Clamp(career.GetCurrentLeagueLevel(), 0, LowestClass), form];
    }

    public void RecordUserMatch(int homeScore, int awayScore)
    {
        if (GetNextMatch() is not { } match) return;
        helper.RecordUserMatch(homeScore, awayScore);
        // The streak is worked out from the match, so the score has to be entered first.
        archive.WinningStreak = WinningStreak.After(archive.WinningStreak, match);
    }

    public void RecordStatistics(CupMatchBase.MatchSettlementData data)
    {
        MatchManagerHelper.SettlePlayerInfo(data, this);
        CompetitionRules.RecoverStamina(data);
    }

    public void FinishCurrentRound() => FinishCurrentRound(Round);

    /// <summary>Simulates the open fixtures and notes who rose and who fell in the table.</summary>
    public void FinishCurrentRound(int round)
    {
        CompetitionRules.SimulateOpenMatches(this, round);
        storer.MarkDirty();
        // The old order is copied before CalculateRank clears and refills Rank.
        var before = Rank.ConvertAll(static row => row.teamId);
        CalculateRank();
        // A team that went from place 4 to place 1 gets Math.Sign(4 - 1) = 1, one that fell gets
        // -1, and one that stayed gets 0.
        foreach (var (place, row) in Rank.Index()) TeamDataManager.Team(row.teamId).SetRankState(this, Math.Sign(before.IndexOf(row.teamId) - place));
    }

    public void UpdateToNextRound()
    {
        // Comes before the round is raised, because it works on the current Round.
        FinishCurrentRound();
        // The number stops at MaxRound: after the last round only Status changes, and IsFinish
        // relies on Round staying there.
        if (Round < MaxRound) archive.Round++;
        else Status = LeagueStatus.FINISH;
    }

    /// <summary>Mends a save that was left between a result and the next round.</summary>
    public void CheckFixRoundData()
    {
        // In the last round this also brings back FINISH, since BuildFixtures has set Status to
        // CREATED on loading.
        if (GetNextMatch() is { isFinished: true }) UpdateToNextRound();
    }

    // A league is drawn by its career, and nothing in it is taken back.
    public void CreateNewCup() { }
    public void ResetCurrentRound() { }
    public void ChangeUserForamtion(string foramtion) { }

    /// <summary>
    /// Team ids count from 1; ResetCup writes -1 for no user.
    /// </summary>
    private bool HasUser => archive.UserTeamId >= 1;
    /// <summary>
    /// Evaluated anew at each use, so it follows every change of archive.Teams.
    /// </summary>
    private IEnumerable<TeamsData> TeamDatas => archive.Teams.Select(TeamDataManager.Team);

    private void BuildFixtures()
    {
        Matchs.Clear();
        // The id is the record's index, which keeps each fixture at the place of its id and in
        // step with archive.Matchs.
        Matchs.AddRange(archive.Matchs.Select((record, id) => new LeagueMatch(id, record, this)));
        Status = LeagueStatus.CREATED;
        // Comes last, as the table is added up from the fixtures just built.
        CalculateRank();
    }
}
