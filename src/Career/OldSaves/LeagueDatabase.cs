/*
 * Gives access to leagues by slot number, and deletes a league together with the players and teams
 * it refers to.
 */
using Srv;

namespace HV;

/// <summary>The leagues of older saves. Their slots were never used twice.</summary>
public sealed class LeagueDatabase : LocalDataBase
{
    /// <summary>
    /// The list of free slots is new at each call, so MarkReclaimed's entry is forgotten and
    /// CreateArchive always appends.
    /// </summary>
    private static OldSlots<LeagueData> Slots => new(Data.LeagueDatabases, [], static () => MarkDirty());

    public static LeagueData? LoadArchive(int id) => Slots.LoadArchive(id);
    public static int CreateArchive(out LeagueData archive) => Slots.CreateArchive(out archive);

    public static void Delete(int id)
    {
        if (LoadArchive(id) is not { } league) return;
        PlayerDatabase.MarkReclaimed(league.PlayerManagerId);
        TeamDatabase.MarkReclaimed(league.TeamManagerId);
        Slots.MarkReclaimed(id);
    }
}
