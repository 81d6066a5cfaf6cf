/*
 * Moves a career out of the main save into its own file, or hands its club to a newer career.
 * MoveToFile takes the record, its players and teams, and then the league and cups of each level;
 * anything that can't be found is replaced by an empty database or passed over.
 */
using Srv;

namespace HV;

/// <summary>Older saves kept careers in the main save.</summary>
internal sealed class OldCareers : LocalDataBase
{
    public static void MoveToFile(IDictionary<string, SeasonData> careers, string name, SeasonDataLocalArchives file)
    {
        if (!careers.Remove(name, out var old)) return;
        file.Data = old.Clone();
        file.Data.Version = Math.Max(old.Version, 1);
        file.Data.Playerdatabase = PlayerDatabase.LoadArchive(old.PlayerManagerId)?.Clone() ?? new ClubPlayerDatabase();
        file.Data.Teamdatabase = TeamDatabase.LoadArchive(old.TeamManagerId)?.Clone() ?? new ClubTeamDatabase();
        foreach (var (level, fixtures) in old.Fixture)
        {
            MoveLeague(fixtures.LeagueArchiveId, level, file);
            foreach (var cup in fixtures.CupArchiveIds) MoveCup(cup, file);
        }
        file.MarkDirty();
        MarkDirty();
    }

    /// <summary>A club career without a club goes on with that of the older career of its name.</summary>
    public static void TakeOver(string name, RegionalLeague career, SeasonData record)
    {
        // A record with a club stops here before Remove runs, so the older career stays in the
        // main save.
        if (record.UserTeamId >= 0 || !Data.RegionalLeague.Remove(name, out var old)) return;
        career.UserTeamId = old.UserTeamId;
        record.RecordTm = old.RecordTm;
        record.CurrentYear = old.CurrentYear;
        MarkDirty();
    }

    private static void MoveLeague(int slot, string level, SeasonDataLocalArchives file)
    {
        if (LeagueDatabase.LoadArchive(slot)?.Clone() is not { } league) return;
        // The old slot number stays as the league's id. Cloning has to come before Delete, which
        // puts an empty league in the slot.
        league.Lid = slot;
        file.Data.LeagueDatabases[level] = league;
        LeagueDatabase.Delete(slot);
    }

    private static void MoveCup(int slot, SeasonDataLocalArchives file)
    {
        if (CupDatabase.LoadArchive(slot)?.Clone() is not { } cup) return;
        // The fixtures refer to cups by this number, so the file stores the cup under it too.
        cup.GlobalId = slot;
        file.AddCupData(slot, cup);
        CupDatabase.MarkReclaimed(slot);
    }
}
