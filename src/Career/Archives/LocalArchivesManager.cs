namespace HV;

/// <summary>All career files.</summary>
public static partial class LocalArchivesManager
{
    static LocalArchivesManager()
    {
        Forget();
        Loop.OnReset(Forget);
    }

    public static Dictionary<string, SeasonDataLocalArchives> MLArchives { get; } = [];
    public static Dictionary<string, SeasonDataLocalArchives> ClubArchives { get; } = [];
    public static Dictionary<string, SeasonDataLocalArchives> SimpleClubArchives { get; } = [];
    public static OrderedDictionary<string, NationalLocalArchives> NationalArchives { get; } = [];
    public static FriendlyDataLocalArchives FriendlyArchives { get; private set; } = null!;
    public static StaticLocalArchives StaticArchive { get; private set; } = null!;

    public static List<NationalLocalArchives> AllNationalLocalArchives => [.. NationalArchives.Values];

    internal static List<LocalArchives> All =>
        [.. MLArchives.Values, .. ClubArchives.Values, .. SimpleClubArchives.Values, .. NationalArchives.Values, FriendlyArchives, StaticArchive];

    /// <summary>The career of this name; a missing one is created.</summary>
    public static SeasonDataLocalArchives GetMLArchive(string name) => GetOrCreate(MLArchives, name, ArchiveType.ML);
    public static SeasonDataLocalArchives GetClubArchive(string name) => GetOrCreate(ClubArchives, name, ArchiveType.Club);
    public static SeasonDataLocalArchives GetSimpleClubArchive(string name) => GetOrCreate(SimpleClubArchives, name, ArchiveType.SimpleClub);

    /// <summary>A new standalone cup under this name, lengthened while it is taken.</summary>
    public static NationalLocalArchives CreateNationalArchive(string name)
    {
        while (NationalArchives.ContainsKey(name)) name += "_";
        var archive = NationalArchives[name] = new NationalLocalArchives(name);
        archive.Init();
        archive.MarkDirty();
        return archive;
    }

    public static void DeleteNationalArchive(NationalLocalArchives archive)
    {
        if (!NationalArchives.TryGetValue(archive.FileName, out var held) || held != archive) return;
        NationalArchives.Remove(archive.FileName);
        archive.Delete();
    }

    /// <summary>Saves every career that changed; one that can't be saved holds up no other.</summary>
    public static void CheckDirtyFlag()
    {
        foreach (var archive in All)
        {
            try
            {
                archive.CheckDirtyFlag();
            }
            catch (Exception e)
            {
                archive.MarkDirty();
                PlayerSetting.Troubles.Add(SaveTrouble.NotWritten);
                Log.Error($"{archive.path} could not be saved: {e.Message}");
            }
        }
    }

    /// <summary>Its files are no longer written.</summary>
    internal static void Forget(LocalArchives archive)
    {
        if (archive is NationalLocalArchives) NationalArchives.Remove(archive.FileName);
        else if (archive is SeasonDataLocalArchives) CareersOf(archive.archiveType).Remove(archive.FileName);
    }

    private static Dictionary<string, SeasonDataLocalArchives> CareersOf(ArchiveType type) =>
        type == ArchiveType.ML ? MLArchives : type == ArchiveType.Club ? ClubArchives : SimpleClubArchives;

    private static SeasonDataLocalArchives GetOrCreate(Dictionary<string, SeasonDataLocalArchives> archives, string name, ArchiveType type)
    {
        if (archives.TryGetValue(name, out var known)) return known;
        var made = archives[name] = new SeasonDataLocalArchives(name, type);
        made.Init();
        made.MarkDirty();
        return made;
    }

    private static void Forget()
    {
        MLArchives.Clear();
        ClubArchives.Clear();
        SimpleClubArchives.Clear();
        NationalArchives.Clear();
        FriendlyArchives = new FriendlyDataLocalArchives("friendly");
        StaticArchive = new StaticLocalArchives("static");
    }
}
