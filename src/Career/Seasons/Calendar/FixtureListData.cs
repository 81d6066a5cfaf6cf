using System.Globalization;
using Srv;

namespace HV;

/// <summary>One level of a career: its league, its cups and, where the user plays, the days of the season.</summary>
public sealed partial class FixtureListData(
    int userTeam, PlayerManager playerManager, TeamDataManager teamManager, FixtureList archive, string name, RegionalLeague seasonInfo,
    SeasonDataLocalArchives storer)
{
    private const string ClubWorldCup = "ClubWorldCup";

    /// <summary>Below 1 when the user plays in another level.</summary>
    public int UserTeamId { get; set; } = userTeam;

    /// <summary>The league's unedited name.</summary>
    public string Name { get; } = name;

    public RegionalLeague seasonInfo { get; } = seasonInfo;
    public PlayerManager playerManager { get; } = playerManager;
    public League league { get; private set; } = null!;
    public List<FACup> fACups { get; private set; } = [];

    /// <summary>Every day of the season, in order.</summary>
    public List<Schedule> Schedules { get; private set; } = [];

    public void Initialize()
    {
        var record = storer.GetLeagueDataById(archive.LeagueArchiveId) ?? throw new InvalidDataException($"{storer.FileName} lacks the league {Name}.");
        league = LeagueManager.Instance.GetLeagueById(archive.LeagueArchiveId, storer, record);
        league.SetRegionalLeague(seasonInfo);
        var cups = archive.CupArchiveIds.Select(storer.GetCupDataById).OfType<WorldCupData>();
        fACups = [.. cups.Select(cup => FACupManager.Instance.LoadFromArchive(cup, storer)).OfType<FACup>()];
        foreach (var cup in fACups) cup.SetRegionalLeague(seasonInfo);

        LoadSchedules();
        if (UserTeamId > 0) seasonInfo.UserTeam?.AddLeagueQualification(Name);
        if (seasonInfo.UserTeamId > 0 && league.Teams.Count == 0) Reset();
        if (UserTeamId > 0) MendAfterClosing();
    }

    /// <summary>Puts the user's club into the league and the cups that it may play, and plans the season.</summary>
    /// <returns>The team that had to make room in the league, or -1.</returns>
    public int ChooseTeam(int teamId, bool replaceFromhead)
    {
        UserTeamId = teamId;
        var replaced = league.ArrangeUserTeam(teamId, replaceFromhead);
        foreach (var cup in fACups.Where(cup => CheckCupQualification(cup, teamManager.Team(teamId)))) cup.ArrangeUserTeam(teamId);
        archive.Schedule.Clear();
        LoadSchedules();
        if (GetFirstMatchRound() is { } first) seasonInfo.ResetCurrentDate(first.Date);
        return replaced;
    }

    public int ExcludeUserTeam(int user, int replaced, bool replaceFromHead) => league.ExcludeUserTeam(user, replaced, replaceFromHead);

    /// <summary>Draws league and cups anew, without the user and without a plan.</summary>
    public void Reset()
    {
        league.ResetCup();
        foreach (var cup in fACups)
        {
            cup.ResetProto(FACupManager.Instance.RandomGetCupProto(cup.CupProto.type));
            cup.ResetCup();
        }
        UserTeamId = -1;
        archive.Schedule.Clear();
        Schedules = [];
        storer.MarkDirty();
    }

    /// <summary>The cup is open to all clubs of the level, or this one has earned its place.</summary>
    public bool CheckCupQualification(FACup cup, TeamsData team) =>
        league.leagueProto.GetCupCondition(cup.CupProto.type) < 0 || team.CheckCupQualification(cup.CupProto.type);

    public FACup? FirstCup(CupRules.DetailType kind) => fACups.Find(cup => cup.CupProto.rules.detailType == kind);

    public static DateTime GetTimestampWithTimeZonesOffset(string str, string format, int offset) =>
        DateTime.ParseExact(str, format, CultureInfo.InvariantCulture).AddHours(offset);

    private void LoadSchedules()
    {
        if (UserTeamId < 1) return;
        if (archive.Schedule.Count == 0) ArrangeFixture(includeClubWorldCup: teamManager.Team(UserTeamId).CheckCupQualification(ClubWorldCup));
        Schedules = SeasonPlan.Days(archive.Schedule);
    }

    private void ArrangeFixture(bool includeClubWorldCup)
    {
        seasonInfo.CheckInitSeasonYear();
        var rounds = seasonInfo.LoadRounds(league.leagueProto);
        var cups = fACups.ConvertAll(static cup => cup.CupProto);
        archive.Schedule.Add(SeasonPlan.Arrange(rounds, cups, includeClubWorldCup, seasonInfo.SeasonYear, Rng.Shared));
        storer.MarkDirty();
    }

    /// <summary>Awards stand in another file than the career, and the game may have been closed between the two.</summary>
    private void MendAfterClosing()
    {
        foreach (var cup in fACups.Where(static cup => cup.IsRoundLeftOpen && cup.Round == cup.MaxRound))
            cup.CheckPlayerHonor(seasonInfo.SeasonName, SeasonIsFinish: false);
        if (league.IsFinish()) league.CheckPlayerHonor(seasonInfo.SeasonName, SeasonIsFinish: false);
        if (GetCurrentDayMatch() != league.GetNextMatch()) league.CheckFixRoundData();
    }
}
