namespace HV;

/// <summary>The definition tables, loaded once at the start.</summary>
public static partial class GameData
{
    private const string LeagueVersion = "config_version";

    private static bool _dataInitialed;

    /// <summary>Loads all tables, then what is built on them.</summary>
    public static void Init()
    {
        Load(true);
        ChooseLeagueVersion();
        UserTeamArchives.CheckInit();
        FACupManager.Instance.Initialize();
        LeagueManager.Instance.Initialize();
        RegionalLeagueManager.Instance.Load();
        HonorArchive.Initialize();
        CompetitionNumbers.SkipThoseInUse();
        CompetitionNumbers.DeleteLostHighlights();
    }

    /// <param name="init">Otherwise the tables are only read again.</param>
    public static void Load(bool init)
    {
        if (!init && !_dataInitialed) return;
        LoadStrings();
        WeatherConfigs.Load();
        PlayerDevelopment.LoadConfig();
        RegionalPlayerData.Load();
        ClubPlayerDataConfigs.Load();
        PlayerManager.Initialize();
        TeamDataManager.Initialize();
        _dataInitialed = true;
        LoadFormations();
        LoadCompetitionsOrder();
    }

    /// <summary>Saves with a career from before keep the league table with which it began.</summary>
    private static void ChooseLeagueVersion()
    {
        if (EasySave.GetInt(LeagueVersion, -1) == -1 && PlayerSetting.setting.Localdata.RegionalLeague.Count == 0) EasySave.SetInt(LeagueVersion, 1);
    }
}
