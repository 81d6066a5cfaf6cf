/*
 * Brings the main save into memory and prepares it for the running version. Load takes a stored
 * record or creates a new one, and both ways pass through Initialize, which fills gaps, handles a
 * version change and finally sets the flag behind ProfileLoaded. Clear and a full LoadDump also
 * run Initialize, but then call FillReplacedRecord, because other code is already using the old
 * record.
 */
using Srv;

namespace HV;

public sealed partial class PlayerSetting
{
    private static uint AppNumber => Util.VersionStrToNum(Device.Version);

    /// <summary>The whole record was exchanged while the game runs.</summary>
    public static event Action? RecordReplaced;

    /// <summary>Loads the main save or starts afresh, then all careers.</summary>
    public static void Load()
    {
        // Does nothing when the folder exists. An IOException from here ends in
        // StartWhenFolderIsKnown, which records LoadFailure.
        Directory.CreateDirectory(Savepath);
        if (LoadMainFile()) AcceptLoaded();
        else StartFresh();
        EventLog.SetPlayerInfo("login_version", (int)AppNumber);
        EventLog.SetPlayerInfo("install_date", EasySave.GetInt("install_date"));
        EventLog.SetPlayerInfo("install_date2", EasySave.GetInt("install_date"));
        LocalArchivesManager.LoadFromFile();
    }

    /// <summary>Puts the main save, the device's preferences and the user's edits back to a first start.</summary>
    public static void Clear()
    {
        setting = new AllSettings();
        Initialize();
        VersionData.InstallVersion = Device.Version;
        FillReplacedRecord();
        Save();
        Prefs.Clear();
        ExternalDataArchives.Clear();
    }

    /// <summary>A running game relies on what its start has put into the record.</summary>
    private static void FillReplacedRecord()
    {
        ABTest.UsingDefaults();
        RecordReplaced?.Invoke();
    }

    private static bool LoadMainFile()
    {
        // The developer copy is tried first only when it exists and the main file doesn't; the
        // backup comes second either way.
        var first = File.Exists(MainFile) || !File.Exists(DeveloperCopy) ? MainFile : DeveloperCopy;
        if (SavedRecord.Load<AllSettings>(out var rescued, first, BackupFile) is not { } loaded) return false;
        setting = loaded;
        // Marking the record makes the next tick write the main file and the backup again.
        if (rescued) MarkLocalDirtyFlag();
        Initialize();
        ABTest.ClearNotSupportABConfig();
        return true;
    }

    private static void AcceptLoaded()
    {
        Log.Info("Loaded from file " + MainFile);
        if (setting.Syncdata.InstallVersion.Length == 0) setting.Syncdata.InstallVersion = "Unknown";
        if (Cheated) Log.Filter = LogLevel.Info;
    }

    private static void StartFresh()
    {
        Log.Info("Load from server");
        setting = new AllSettings();
        Initialize();
        VersionData.InstallVersion = Device.Version;
        EventLog.SetPlayerInfo("install_version", (int)AppNumber);
    }

    /// <summary>Runs at every load: fills what is missing and reacts to a new version of the game.</summary>
    private static void Initialize()
    {
        setting.Syncdata ??= new SyncData { Verion = 1 };
        setting.Localdata ??= new LocalSave();
        // Values set aside for the next start go in before the version steps below. The list is
        // emptied afterwards, so each is taken over once.
        TakeValuesForThisStart(setting.Localdata);

        // A record without this key gives -1, which marks a first start. Any difference counts as
        // a version change, a step back to an older version included.
        var last = EasySave.GetInt("lastversion", -1);
        if (last != (int)AppNumber)
        {
            SyncIntData.SetInt(IntUsage.LevelIVar, -1);
            ABTest.Refresh2DefaultConfig();
            // During the first load AdmobADUnit.Inst is still null, since it waits for
            // ProfileLoaded, so this only sets DelayLoad and the codes are applied afterwards.
            AdmobADUnit.ApplyBuiltInAgain();
        }
        // Decided once per record: 10 on a first start, 0 for a record that already had a version.
        if (!EasySave.HasInt("open_ML")) EasySave.SetInt("open_ML", last == -1 ? 10 : 0);
        EasySave.SetInt("lastversion", (int)AppNumber);
        if (!EasySave.HasInt("install_date")) EasySave.SetInt("install_date", GetCurrentDate());
        if (!EasySave.HasInt("install_time")) EasySave.SetInt("install_time", Utils.GetUtcTime());
        setting.Localdata.FriendlyArchives ??= new FriendlyData();
        EasySave.SetInt("sliding_cheated", 0);
        // Set last, because coroutines waiting for ProfileLoaded rely on the steps above.
        _profileLoaded = true;
    }

    private static void TakeValuesForThisStart(LocalSave save)
    {
        if (save.ABTestNextStart.Count == 0) return;
        foreach (var (key, value) in save.ABTestNextStart) save.ABTest[key] = value;
        save.ABTestNextStart.Clear();
        MarkLocalDirtyFlag();
    }
}
