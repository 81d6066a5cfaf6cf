/*
 * Keeps team databases under the slot numbers that TeamManagerId holds. A slot's number never
 * shifts, since reclaiming puts an empty database in its place instead of removing the entry.
 */
using Srv;

namespace HV;

/// <summary>The teams of careers in older saves.</summary>
public sealed class TeamDatabase : LocalDataBase
{
    private static OldSlots<ClubTeamDatabase> Slots => new(Data.TeamDatabase, Data.ReclaimedTeamDatabase, static () => MarkDirty());

    public static ClubTeamDatabase? LoadArchive(int slot) => Slots.LoadArchive(slot);
    public static void MarkReclaimed(int slot) => Slots.MarkReclaimed(slot);
    public static ClubTeamDatabase? TryGetReclaimed(out int slot) => Slots.TryGetReclaimed(out slot);
    public static int CreateArchive(out ClubTeamDatabase archive) => Slots.CreateArchive(out archive);
}
