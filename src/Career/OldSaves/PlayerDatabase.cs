/*
 * Hands out player databases by slot number; leagues, cups and careers refer to theirs through
 * PlayerManagerId. Reclaimed slots are noted in the save, and CreateArchive fills those before it
 * lengthens the list.
 */
using Srv;

namespace HV;

/// <summary>The players of careers in older saves.</summary>
public sealed class PlayerDatabase : LocalDataBase
{
    private static OldSlots<ClubPlayerDatabase> Slots => new(Data.PlayerDatabase, Data.ReclaimedPlayerDatabase, static () => MarkDirty());

    public static ClubPlayerDatabase? LoadArchive(int slot) => Slots.LoadArchive(slot);
    public static void MarkReclaimed(int slot) => Slots.MarkReclaimed(slot);
    public static ClubPlayerDatabase? TryGetReclaimed(out int slot) => Slots.TryGetReclaimed(out slot);
    public static int CreateArchive(out ClubPlayerDatabase archive) => Slots.CreateArchive(out archive);
}
