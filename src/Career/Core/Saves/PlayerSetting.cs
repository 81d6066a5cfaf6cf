using Srv;

namespace HV;

/// <summary>
/// Owns the main save and writes everything that changed, twice a second.
/// When the game ends it comes last, after those who still change something.
/// </summary>
[Order(100)]
public sealed partial class PlayerSetting : Component
{
    public const string DigestSuffix = "halvorine-sav";
    public const int HASH_BYTES = SaveImage.HASH_BYTES;

    private const float TickSeconds = .5f;
    private static readonly TimeSpan LongestFinish = TimeSpan.FromSeconds(10);

    private static PlayerSetting? inst;
    private static bool _syncdirty, _localdirty, _profileLoaded;

    public static AllSettings setting { get; private set; } = new();

    /// <summary>The folder of all save files; the start waits until it is known.</summary>
    public static string Savepath { get; set; } = "";

    /// <summary>True once the save's first-start and version steps have run.</summary>
    public static bool ProfileLoaded => _profileLoaded;

    /// <summary>Why the saves could not be loaded. The game must not go on then, and nothing is written.</summary>
    public static string? LoadFailure { get; private set; }

    public static SaveTroubles Troubles { get; private set; } = new();

    /// <summary>Developer mode: more logs, developer panels, copies of the save.</summary>
    public static bool Cheated => setting.Localdata?.Cheated ?? false;

    public static void MarkLocalDirtyFlag() => _localdirty = true;
    public static void MarkSyncDirtyFlag() => _syncdirty = true;

    protected override void Awake()
    {
        if (inst.Alive())
        {
            Owner.Destroy();
            return;
        }
        inst = this;
        Owner.Persist();
        Loop.OnReset(Forget);
        Run(StartWhenFolderIsKnown());
    }

    protected override void OnQuit()
    {
        if (!_profileLoaded) return;
        CheckDirtyFlag();
        if (!SaveWriter.Finish(LongestFinish)) Log.Error("The last changes could not be saved in time.");
    }

    private IEnumerator StartWhenFolderIsKnown()
    {
        while (Savepath.Length == 0) yield return null;
        try
        {
            Load();
            ExternalDataArchives.Load();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("The saves can't be loaded: " + e.Message);
            LoadFailure = e.Message;
            _profileLoaded = false;
            yield break;
        }
        StartServices();
        ExternalDataPacketManager.Load();
        EditedTextures.ReadAhead();
        Repeat(CheckDirtyFlag, 0, TickSeconds, real: true);
    }

    /// <summary>Saves whatever is marked as changed.</summary>
    public void CheckDirtyFlag()
    {
        // deleted while the game runs; where it can't be made again, one attempt at a time is enough
        if (!Directory.Exists(Savepath) && SaveWriter.Finish(TimeSpan.Zero)) MarkAllDirty();
        if (_syncdirty || _localdirty) Save();
        ExternalDataArchives.CheckDirtyFlag();
        LocalArchivesManager.CheckDirtyFlag();
    }

    public static void Save()
    {
        Log.Info("PlayerSetting save");
        List<string> paths = [MainFile, BackupFile];
        if (Cheated) paths.Add(DeveloperCopy);
        SaveWriter.Write(new SaveJob(Schema.Records.Write(setting), paths, MarkLocalDirtyFlag));
        _syncdirty = _localdirty = false;
    }

    /// <summary>The digest of these bytes as save files carry it.</summary>
    public static byte[] HashBuffer(ReadOnlySpan<byte> bytes) => SaveImage.Digest(bytes);
    public static byte[] HashBuffer(byte[] bytes, int offset, int length) => SaveImage.Digest(bytes.AsSpan(offset, length));

    /// <summary>Reads a whole file; true when its digest is right. The bytes are handed out in any case.</summary>
    public static bool LoadHashedFile(string path, out byte[] bytes)
    {
        try
        {
            bytes = File.ReadAllBytes(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read: {e.Message}");
            bytes = [];
        }
        return SaveImage.IsSound(bytes);
    }

    private static void MarkAllDirty()
    {
        MarkLocalDirtyFlag();
        ExternalDataArchives.MarkDirty();
        LocalArchivesManager.All.ForEach(static archive => archive.MarkDirty());
    }

    private static string MainFile => Path.Combine(Savepath, "player2.dat");
    private static string BackupFile => Path.Combine(Savepath, "player.dat");
    private static string DeveloperCopy => Path.Combine(Device.DataFolder, "player2.dat");

    private static void Forget()
    {
        inst = null;
        setting = new AllSettings();
        Savepath = "";
        LoadFailure = null;
        RecordReplaced = null;
        Troubles = new SaveTroubles();
        _syncdirty = _localdirty = _profileLoaded = servicesStarted = false;
        nationality = "";
        cityInfo = null;
    }
}
