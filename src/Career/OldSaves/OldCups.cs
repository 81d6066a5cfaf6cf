/*
 * Gives each standalone cup with a user team its own file, with its players and teams, then
 * empties the two lists that named the cups.
 */
using Srv;

namespace HV;

/// <summary>Older saves kept standalone cups in the main save.</summary>
internal sealed class OldCups : LocalDataBase
{
    public static void MoveToFiles()
    {
        // A slot may stand in both lists; moved twice, it would be read again after being emptied.
        List<int> slots = [.. Data.SigleCupDataBaseIdNew.Concat(Data.SigleCupDataBaseId.Values).Distinct()];
        foreach (var slot in slots)
            if (CupDatabase.LoadArchive(slot) is { Data.UserTeamId: >= 1 } old) Move(slot, old);
        Data.SigleCupDataBaseId.Clear();
        Data.SigleCupDataBaseIdNew.Clear();
        MarkDirty(same: slots.Count == 0);
    }

    private static void Move(int slot, WorldCupData old)
    {
        var file = LocalArchivesManager.CreateNationalArchive(old.CupType);
        // The last cup played was remembered by slot and is now remembered by file name.
        if (slot == EasySave.GetInt("last_played_cup", -1)) EasySave.SetString(FACupManager.LastPlayedKey, file.FileName);
        file.data = old.Clone();
        file.data.GlobalId = slot;
        file.data.Playerdatabase = PlayerDatabase.LoadArchive(old.PlayerManagerId)?.Clone() ?? new ClubPlayerDatabase();
        file.data.Teamdatabase = TeamDatabase.LoadArchive(old.TeamManagerId)?.Clone() ?? new ClubTeamDatabase();
        // Only after the clones above: a reclaimed slot loads as an empty database.
        PlayerDatabase.MarkReclaimed(old.PlayerManagerId);
        TeamDatabase.MarkReclaimed(old.TeamManagerId);
        CupDatabase.MarkReclaimed(slot);
    }
}
