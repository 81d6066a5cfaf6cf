/*
 * Keeps three loaders of careers and remembers which career was played last. Load fills the master
 * and club loaders; the general one is filled by its own call. LastPlayed turns a stored ID back
 * into a career by asking the loaders in turn, which also builds it. Deletions, left matches and
 * ended seasons are reported here, and the last two go on as events.
 */
using Srv;

namespace HV;

/// <summary>All careers.</summary>
public sealed class RegionalLeagueManager : Singleton<RegionalLeagueManager>
{
    private const string LastPlayedKey = "LastPlayedRegionalLeague";

    private RegionalLeague? lastPlayed;

    /// <summary>The user has left a match of a career.</summary>
    public event Action<MatchExit>? OnMatchLeft;

    /// <summary>A career has changed its season. Its listeners hear of that afterwards.</summary>
    public event Action<SeasonResult>? OnSeasonEnded;

    public RegionalLeagueLoader MasterLeagueLoader { get; } = new();

    /// <summary>The club careers, which have one level.</summary>
    public RegionalLeagueLoader SimpleLeagueLoader { get; } = new();

    /// <summary>Club careers of several levels; the start doesn't load them.</summary>
    public RegionalLeagueLoader GeneralLeagueLoader { get; } = new();

    /// <summary>Ready to be played on.</summary>
    public RegionalLeague? LastPlayed
    {
        get
        {
            var last = EasySave.GetString(LastPlayedKey);
            // A miss isn't cached, so the next read searches again, for instance once the general
            // loader has been filled.
            return lastPlayed ??= TryGetLastPlayerd(GeneralLeagueLoader, last)
                ?? TryGetLastPlayerd(MasterLeagueLoader, last)
                ?? TryGetLastPlayerd(SimpleLeagueLoader, last);
        }
        set
        {
            EasySave.SetString(LastPlayedKey, value?.ID ?? "");
            value?.RecordTime = CompetitionRules.RecordTimeNow();
            lastPlayed = value;
        }
    }

    private static LocalSave MainSave => PlayerSetting.setting.Localdata;

    public void Load()
    {
        // Loading makes new career objects, so the cached one would be stale. The stored ID stays
        // and finds its successor.
        lastPlayed = null;
        LoadMasterLeagueLoader();
        LoadSimpleLeague();
    }

    public void LoadMasterLeagueLoader()
    {
        MasterLeagueConfigs.Instance.Load();
        MasterLeagueLoader.Load(
            "gamedata/MasterLeague/RegionalLeague.csv", isMaster: true, MainSave.MasterLeague, LocalArchivesManager.GetMLArchive,
            OnMasterLeagueLoaded, ConfigVariantID.MasterLeague1_0, "gamedata/MasterLeague/Fixtures/");
    }

    public void LoadSimpleLeague() => SimpleLeagueLoader.Load(
        "gamedata/ClubMode/RegionalLeague.csv", isMaster: false, MainSave.SimpleLeague, LocalArchivesManager.GetSimpleClubArchive,
        OldCareers.TakeOver, ConfigVariantID.SimpleLeague1_0, "gamedata/ClubMode/Fixtures/");

    public void LoadGeneralLeauge() => GeneralLeagueLoader.Load(
        "gamedata/RegionalLeague.csv", isMaster: false, MainSave.RegionalLeague, LocalArchivesManager.GetClubArchive,
        onUpdater: null, ConfigVariantID.None, LeagueProto.UsesOldTables ? "gamedata/Fixtures/" : "gamedata/Fixtures_new/");

    public void ResetLastPlayed() => LastPlayed = null;

    public void OnArchiveDelete(RegionalLeague career)
    {
        // After a failed build the loader has already put an empty career with the same ID in the
        // old one's place. Without the reset LastPlayed would return that one, as CheckCanGoOn
        // accepts a career without a club.
        if (EasySave.GetString(LastPlayedKey) == career.ID) ResetLastPlayed();
    }

    /// <summary>Null too when the career can't be built from its save.</summary>
    public static RegionalLeague? TryGetLastPlayerd(RegionalLeagueLoader loader, string last)
    {
        var career = loader.All.Find(career => career.ID == last);
        return career != null && loader.CheckCanGoOn(career) ? career : null;
    }

    internal void MatchLeft(MatchExit exit) => OnMatchLeft?.Invoke(exit);
    internal void SeasonEnded(SeasonResult result) => OnSeasonEnded?.Invoke(result);

    /// <summary>
    /// Runs whenever the loader opens a career, so one reopened after a failed build gets its
    /// economy too.
    /// </summary>
    private static void OnMasterLeagueLoaded(string name, RegionalLeague career, SeasonData record) => career.AddEconomy();
}
