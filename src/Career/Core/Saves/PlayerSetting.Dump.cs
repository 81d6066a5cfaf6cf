/*
 * Turns the main save, or a part of it, into JSON text and takes such text back. Loading a full
 * record repeats the start steps of Initialize and tells the listeners of RecordReplaced, while
 * loading sync data swaps only that part. Both then call Save at once instead of waiting for the
 * next tick.
 */
using Google.Protobuf;
using Srv;

namespace HV;

public sealed partial class PlayerSetting
{
    /// <summary>The place for a save written as text; the game itself writes none.</summary>
    public static string Dumppath => Path.Combine(Device.DataFolder, "save.json");

    /// <summary>
    /// The last arm copies the tunable values into a temporary LocalSave, so the text holds nothing
    /// else of the local part.
    /// </summary>
    public static string DumpToString(DumpType type) => JsonFormatter.Default.Format(type switch
    {
        DumpType.DumpAll => setting,
        DumpType.DumpSyncData => setting.Syncdata,
        _ => new LocalSave { ABTest = { setting.Localdata.ABTest } },
    });

    public static List<(string key, string value)> DumpABTest() =>
        [.. setting.Localdata.ABTest.Select(p => (p.Key, p.Value)).OrderBy(p => p.Key, StringComparer.Ordinal)];

    /// <summary>Takes over a save from text; false when nothing was loaded.</summary>
    public static bool LoadDump(string text, DumpType type)
    {
        try
        {
            switch (type)
            {
                case DumpType.DumpAll:
                    // Parse throws before the assignment, so unreadable text leaves the current
                    // record in place.
                    setting = JsonParser.Default.Parse<AllSettings>(text);
                    Initialize();
                    FillReplacedRecord();
                    break;
                case DumpType.DumpSyncData:
                    setting.Syncdata = JsonParser.Default.Parse<SyncData>(text);
                    break;
                default:
                    return false;
            }
        }
        catch (Exception e) when (e is InvalidProtocolBufferException or InvalidJsonException)
        {
            Log.Error("The save text can't be read: " + e.Message);
            return false;
        }
        Save();
        return true;
    }

    /// <summary>
    /// Merges into the stored values: listed keys are overwritten, the others stay.
    /// </summary>
    public static void LoadDumpABTest(IEnumerable<(string key, string value)> values)
    {
        foreach (var (key, value) in values) setting.Localdata.ABTest[key] = value;
        Save();
    }
}
