/*
 * Holds a SavedGame open during the test and checks the line-up, ability and formation of the
 * teams that TeamDataManager has loaded. Faults yields one message for each rule a team breaks,
 * and the single fact gathers them, so a failing run names the broken teams together instead of
 * stopping at the first.
 */
using HVLevel;

namespace Career.Tests.Squad;

public sealed class WorldTeamsTests : IDisposable
{
    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_team_of_the_world_can_play()
    {
        var teams = FriendlyMatchManager.Instance.TeamDataManager.AllTeamDatas;
        Assert.True(teams.Count > 400);
        Assert.Empty(teams.SelectMany(Faults));
    }

    private static IEnumerable<string> Faults(TeamsData team)
    {
        // Players must begin with the line-up in the order of the formation's slots, which puts
        // the goalkeeper at index 0.
        var eleven = team.Players.Take(11).ToList();
        if (!eleven.Select(p => p.id).SequenceEqual(team.formationInUse.Select(slot => slot.PlayerId)))
            yield return $"{team.id}: the first eleven are not the line-up";
        if (eleven.Select(p => p.roleInTeam).Distinct().Count() != 11 || eleven[0].roleInTeam != UIRole.GK) yield return $"{team.id}: roles";
        if (team.Players.Skip(11).Any(p => p.roleInTeam != UIRole.SUB)) yield return $"{team.id}: a substitute with a role";
        if (team.Players.Count != team.OriginalPlayers.Count) yield return $"{team.id}: unknown players";
        if (eleven[0].position[0] != UIPosition.GK) yield return $"{team.id}: an outfield player in goal";
        // A difference of one is let through: with 82 in the table, 81 and 83 pass and 80 is
        // reported.
        if (Math.Abs(team.Ability - TeamDataManager.GetProto(team.id)!.Ability) > 1) yield return $"{team.id}: ability {team.Ability}";

        var places = team.Formation.Entrys;
        if (places.Count(p => p.Role == PlayerRole.GK) != 1) yield return $"{team.id}: goalkeepers";
        if (places.Select(p => p.Position).Distinct().Count() != 11) yield return $"{team.id}: two players in one place";
        if (places.Exists(p => Math.Abs(p.Position.X) > 1 || Math.Abs(p.Position.Y) > 1)) yield return $"{team.id}: a player off the pitch";
    }
}
