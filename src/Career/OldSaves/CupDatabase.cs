/*
 * Gives access to cups by slot number in the main save. Slots is only a thin wrapper made at each
 * call; the lists it changes live in Data, so nothing is lost between calls.
 */
using Srv;

namespace HV;

/// <summary>The cups of older saves.</summary>
public sealed class CupDatabase : LocalDataBase
{
    private static OldSlots<WorldCupData> Slots => new(Data.CupDatabases, Data.ReclaimedCupDatabase, static () => MarkDirty());

    public static WorldCupData? LoadArchive(int slot) => Slots.LoadArchive(slot);
    public static void MarkReclaimed(int slot) => Slots.MarkReclaimed(slot);
    public static WorldCupData? TryGetReclaimed(out int slot) => Slots.TryGetReclaimed(out slot);
    public static int CreateArchive(out WorldCupData archive) => Slots.CreateArchive(out archive);
}
