/*
 * Keeps the user's edits in one record in memory and saves it in two copies. The Save and Remove
 * methods change the record's maps and raise a dirty flag, and CheckDirtyFlag writes the record
 * only when that flag is up. Names and picture paths stand under an integer key made of kind and
 * id, which Pictures takes apart again. The pictures themselves lie in files of their own; the
 * record holds only their paths.
 */
using Srv;

namespace HV;

/// <summary>The user's edits of names, shirt numbers and pictures, in a file beside the main save, with a backup.</summary>
public static class ExternalDataArchives
{
    /// <summary>
    /// Enum.GetValues sorts by value, so the entry after a kind is the upper bound of its keys.
    /// CalculateKey and Pictures both rely on this order.
    /// </summary>
    private static readonly ArchivesType[] keyChecker = Enum.GetValues<ArchivesType>();
    private static bool dirty;

    static ExternalDataArchives() => Loop.OnReset(static () => (Setting, dirty) = (new ExternalDataSetting(), false));

    public static ExternalDataSetting Setting { get; private set; } = new();

    private static string[] Copies => [Path.Combine(PlayerSetting.Savepath, "external.dat"), Path.Combine(PlayerSetting.Savepath, "external.bk")];

    /// <summary>
    /// When no copy yields a record, an empty one takes its place. The out argument overwrites the
    /// flag, so changes not yet saved are forgotten together with the old record.
    /// </summary>
    public static void Load() => Setting = SavedRecord.Load<ExternalDataSetting>(out dirty, Copies) ?? new ExternalDataSetting();

    public static void MarkDirty() => dirty = true;

    public static void CheckDirtyFlag()
    {
        if (dirty) SaveToFile();
    }

    public static void SaveToFile()
    {
        // The flag is lowered before the job is handed over, so that a MarkDirty call from the job
        // isn't wiped out.
        dirty = false;
        SaveWriter.Write(new SaveJob(Schema.Records.Write(Setting), Copies, MarkDirty));
    }

    /// <summary>
    /// Writes the empty record at once, whereas the reset handler only empties memory. Picture
    /// files are not deleted here.
    /// </summary>
    public static void Clear()
    {
        Setting = new ExternalDataSetting();
        SaveToFile();
    }

    /// <summary>
    /// The key is the kind's base plus the id, so League 7 gives 200007. An id that reaches the
    /// next base, such as Cup 100000, would share its key with League 0; this is logged, but the
    /// key is still returned.
    /// </summary>
    public static int CalculateKey(ArchivesType kind, int id)
    {
        var key = (int)kind + id;
        var next = Array.IndexOf(keyChecker, kind) + 1;
        if (next >= keyChecker.Length || key >= (int)keyChecker[next]) Log.Error($"invalid key : {kind}_{id}");
        return key;
    }

    /// <summary>
    /// Team 5 gives Team/5.dat for its badge and Team/HomeJersey/5.dat for its home kit.
    /// </summary>
    public static string CalculateImageSavePath(ArchivesType kind, int id, ArchivesDetailType detail = ArchivesDetailType.None) =>
        detail == ArchivesDetailType.None ? $"{PlayerSetting.Savepath}/{kind}/{id}.dat" : $"{PlayerSetting.Savepath}/{kind}/{detail}/{id}.dat";

    public static void SaveName(ArchivesType kind, int id, string name) => Set(Setting.Names, CalculateKey(kind, id), name);
    public static string? LoadName(ArchivesType kind, int id) => Get(Setting.Names, CalculateKey(kind, id));
    public static void RemoveName(ArchivesType kind, int id) => Remove(Setting.Names, CalculateKey(kind, id));

    public static void SavePath(ArchivesType kind, int id) => Set(Setting.Path, CalculateKey(kind, id), CalculateImageSavePath(kind, id));
    public static string? LoadPath(ArchivesType kind, int id) => Get(Setting.Path, CalculateKey(kind, id));
    public static void RemovePath(ArchivesType kind, int id) => Remove(Setting.Path, CalculateKey(kind, id));

    public static void SaveDetailInfo(ArchivesType kind, int id, ArchivesDetailType detail, string path) =>
        Set(Inner(Setting.DetailInfo, (int)detail), CalculateKey(kind, id), path);

    public static string? LoadDetailInfo(ArchivesType kind, int id, ArchivesDetailType detail) => Get(Details(detail), CalculateKey(kind, id));
    public static void RemoveDetailInfo(ArchivesType kind, int id, ArchivesDetailType detail) => Remove(Details(detail), CalculateKey(kind, id));

    /// <summary>Shirt numbers stand under the plain ids of team and player.</summary>
    public static void SaveCoatNumber(int team, int player, string number) => Set(Inner(Setting.CoatNumber, team), player, number);
    public static string? LoadCoatNumber(int team, int player) => Get(Setting.CoatNumber.GetValueOrDefault(team)?.Map, player);
    public static void RemoveCoatNumber(int team, int player) => Remove(Setting.CoatNumber.GetValueOrDefault(team)?.Map, player);

    /// <summary>What the user has given pictures of his own.</summary>
    internal static IEnumerable<(ArchivesType Kind, int Id, ArchivesDetailType Detail)> Pictures()
    {
        // These queries run only while the caller enumerates them, so the maps must not change
        // during that time.
        var details = Setting.DetailInfo.SelectMany(static detail => detail.Value.Map.Keys.Select(key => (key, (ArchivesDetailType)detail.Key)));
        return Setting.Path.Keys.Select(static key => (key, ArchivesDetailType.None)).Concat(details).Select(static picture =>
        {
            // The kind is the last base that is not above the key: 200007 is past Cup and League
            // but below Team, so it is League with id 7.
            var kind = Array.FindLast(keyChecker, kind => (int)kind <= picture.key);
            return (kind, picture.key - (int)kind, picture.Item2);
        });
    }

    private static IDictionary<int, string>? Details(ArchivesDetailType detail) => Setting.DetailInfo.GetValueOrDefault((int)detail)?.Map;

    /// <summary>
    /// Creates a missing inner map, so it serves only saving; loading and removing look the map up
    /// without leaving an empty one behind. It raises no flag itself, as the Set that follows does
    /// so.
    /// </summary>
    private static IDictionary<int, string> Inner(IDictionary<int, IntStrMap> maps, int key)
    {
        if (!maps.TryGetValue(key, out var inner)) maps[key] = inner = new IntStrMap();
        return inner.Map;
    }

    private static void Set(IDictionary<int, string> map, int key, string value)
    {
        map[key] = value;
        MarkDirty();
    }

    /// <summary>
    /// Accepts a null map, which the lookups pass when nothing was stored for that detail or team.
    /// </summary>
    private static string? Get(IDictionary<int, string>? map, int key) => map != null && map.TryGetValue(key, out var value) ? value : null;

    private static void Remove(IDictionary<int, string>? map, int key)
    {
        map?.Remove(key);
        MarkDirty();
    }
}
