/*
 * Leaves each player id listed once across a career's teams. HandleTeamArchives makes the lists of
 * the two pools distinct, then gathers every player's listings and has RemovePlayer take him out
 * of all but one team. NeedPatching and MarkApplied test and set a bit in PatchMark;
 * HandleTeamArchives does neither, so its caller has to check first and mark afterwards.
 */
using Srv;

namespace HV;

/// <summary>Repairs careers from before players could retire, which may list a player in several teams.</summary>
public static class PlayerDevelopmentPatch
{
    private const int Retired = 150, Market = 151;

    [Flags]
    public enum PatchMask { PlayerDevelopment = 1 }

    public static bool NeedPatching(SeasonData career) => !((PatchMask)career.PatchMark).HasFlag(PatchMask.PlayerDevelopment);
    public static void MarkApplied(SeasonData career) => career.PatchMark |= (int)PatchMask.PlayerDevelopment;

    /// <summary>A pool gives way first; then each player stays in the last team that lists him.</summary>
    public static void HandleTeamArchives(IDictionary<int, ClubTeamData> teams)
    {
        foreach (var (id, team) in teams)
            if (id is Retired or Market) HandleRepeatPlayer(team);
        var listings = teams.SelectMany(static team => team.Value.Players.Select(player => (Player: player, Team: team.Key)));
        foreach (var listed in listings.ToLookup(static entry => entry.Player, static entry => entry.Team))
        {
            // One entry per listing, in the order of teams: of [150, 3, 7] first 150 goes, then 3,
            // and 7 keeps him; of [150, 151] the market keeps him.
            List<int> holders = [.. listed];
            if (holders.Count < 2) continue;
            var pool = holders.Contains(Retired) ? Retired : Market;
            if (holders.Remove(pool)) RemovePlayer(teams[pool], listed.Key, pool);
            foreach (var holder in holders.SkipLast(1)) RemovePlayer(teams[holder], listed.Key, holder);
        }
    }

    public static void HandleRepeatPlayer(ClubTeamData team)
    {
        // Distinct is lazy, so its result must be copied before Clear empties the list it reads.
        List<int> once = [.. team.Players.Distinct()];
        team.Players.Clear();
        team.Players.Add(once);
    }

    public static void RemovePlayer(ClubTeamData team, int playerId, int teamId)
    {
        team.Players.Remove(playerId);
        if (teamId is Retired or Market) return;
        foreach (var slot in team.FormationInUse.Where(slot => slot.PlayerId == playerId)) slot.PlayerId = LineUpSlot.Free;
    }
}
