using System.Globalization;
using Srv;

namespace HV;

/// <summary>A career over many seasons: the levels of one country, and the user's club in one of them.</summary>
public sealed partial class RegionalLeague
{
    private readonly List<RegionalLeagueEventListener> listener = [];
    private readonly List<CompetitionFinshListener> competitionFinshListener = [];
    private readonly Dictionary<string, FixtureListData> LeaguesFixture = [];

    public RegionalLeague(
        string name, List<LeagueProto> leagueProtos, SeasonData seasonData, SeasonDataLocalArchives storer, bool IsMasterLeague, string FixturesConfigPath)
    {
        Name = name;
        LeagueProtos = leagueProtos;
        archive = seasonData;
        this.storer = storer;
        this.IsMasterLeague = IsMasterLeague;
        this.FixturesConfigPath = FixturesConfigPath;
    }

    /// <summary>A text id. The careers of one country share it.</summary>
    public string Name { get; }

    /// <summary>Tells it from the other careers of its name.</summary>
    public string ID => IsMasterLeague ? Name + "_master" : IsSimple ? Name + "_simple" : Name;

    public ConfigVariantID ConfigVariant { get; set; }
    public bool IsMasterLeague { get; }
    public bool IsSimple => ConfigVariant == ConfigVariantID.SimpleLeague1_0;
    public string FixturesConfigPath { get; }
    public SeasonData archive { get; }
    public SeasonDataLocalArchives storer { get; }
    public PlayerManager PlayerManager => storer.PlayerManager;
    public TeamDataManager TeamManager => storer.TeamDataManager;
    public MatchSnapshot MatchSnapshot { get => field ??= new MatchSnapshot(enable: true, "RegionalLeague/" + ID); set; }

    /// <summary>The levels, the top one first.</summary>
    public List<LeagueProto> LeagueProtos { get; }

    /// <summary>The league whose logo stands for the career.</summary>
    public LeagueProto Appearance => LeagueProtos[0];

    public string Nation => Appearance.Nation;

    /// <summary>The clubs of all levels. Empty until <see cref="CheckInitialize"/>.</summary>
    public List<TeamsData> AllTeams { get; } = [];

    /// <summary>Below 1 while the save holds no career.</summary>
    public int UserTeamId
    {
        get => archive.UserTeamId;
        set => Change(() => archive.UserTeamId = value);
    }

    public TeamsData? UserTeam => TeamManager.GetTeamDataById(UserTeamId);

    /// <summary>When it was played last, in seconds since 1970.</summary>
    public long RecordTime
    {
        get => archive.RecordTm;
        set => Change(() => archive.RecordTm = value);
    }

    /// <summary>The name of the level that the user plays in.</summary>
    public string LastLeague => archive.LastLeague;

    public int SeasonYear => archive.CurrentYear;
    public DateTime CurrentDate => Utils.epochTime.AddSeconds(archive.CurrentDate);

    /// <summary>What honours call this season.</summary>
    internal string SeasonName => SeasonYear.ToString(CultureInfo.InvariantCulture);

    /// <summary>The seasons that are over.</summary>
    public int GetSeasonCount() => archive.SeasonCounter;

    /// <summary>The calendar of the level that the user plays in.</summary>
    public FixtureListData? GetCurrentFixtureList() => LeaguesFixture.GetValueOrDefault(LastLeague);

    /// <summary>0 is the top level, -1 none.</summary>
    public int GetCurrentLeagueLevel() => LevelOf(LastLeague);

    public int GetLeagueMatchCount() => GetCurrentLeagueLevel() switch { 0 => 34, 1 => 26, _ => 18 };

    /// <summary>All calendars, the bottom level first.</summary>
    public List<FixtureListData> GetFixtureListDatas() => [.. Enumerable.Reverse(Levels)];

    /// <summary>Whether a career may begin in this level.</summary>
    public bool CheckLeagueQualification(string leagueName) => IsBottom(leagueName) || archive.UnlockedLeague.Contains(leagueName);

    public int GetPlayerHonorTimes(int pid) => archive.PlayerHonor.GetValueOrDefault(pid);

    /// <summary>Awards don't count towards a player's wage.</summary>
    public void RecordPlayerHonor(int pid) { }

    public void ResetCurrentDate(DateTime dt) => Change(() => archive.CurrentDate = (long)(dt - Utils.epochTime).TotalSeconds);

    public void CheckInitSeasonYear()
    {
        if (SeasonYear == 0) Change(() => archive.CurrentYear = Utils.ThisYear + 1);
    }

    /// <summary>One who also listens for the end of competitions is told that too.</summary>
    public void AddListener(RegionalLeagueEventListener l)
    {
        if (listener.Contains(l)) return;
        listener.Add(l);
        if (l is CompetitionFinshListener finish) competitionFinshListener.Add(finish);
    }

    internal List<FixtureConfig> LoadRounds(LeagueProto level) =>
        FixtureConfig.Load($"{FixturesConfigPath}{level.name.OrgValue}.csv", level.Cups.ConvertAll(static cup => cup.key), Clock.Local());

    /// <summary>The calendars that are built, the top level first.</summary>
    private List<FixtureListData> Levels => [.. LeagueProtos.Select(level => LeaguesFixture.GetValueOrDefault(level.name.OrgValue)).OfType<FixtureListData>()];

    private int LevelOf(string leagueName) => LeagueProtos.FindIndex(level => level.name.OrgValue == leagueName);
    private bool IsBottom(string leagueName) => LeagueProtos[^1].name.OrgValue == leagueName;

    private void Change(Action change)
    {
        change();
        storer.MarkDirty();
    }
}
