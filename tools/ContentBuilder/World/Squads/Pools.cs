using HV;
using Schema.Rules;

namespace ContentBuilder.World.Squads;

/// <summary>Players without a club: fillers of the two pools, the free market and a guest eleven.</summary>
internal static class Pools
{
    /// <summary>The game never trades players below 2000: each pool needs eleven of them to count as a team.</summary>
    public static IReadOnlyList<SquadPlace> Fillers(int firstId) => Eleven(firstId, 50);

    public static IReadOnlyList<SquadPlace> Guests() => Eleven(2101, 74);

    /// <summary>Men of all positions and countries whom careers may sign in a player's place.</summary>
    public static IEnumerable<SquadPlace> FreeAgents()
    {
        var names = new SquadNames();
        var numbers = 12;
        for (var i = 0; i < 225; i++)
        {
            var id = 250001 + i;
            var dice = Dice.For(id, Topic.Squad);
            var position = (UIPosition)(i % 15);
            var nation = dice.Chance(60) ? dice.Pick(LeagueNation.All).Nation : dice.Pick(Nation.All);
            var player = FootballerMaker.Make(id, nation, position, 52 + dice.Range(0, 9) + dice.Range(0, 12), 19 + dice.Range(0, 16), female: false, names);
            yield return new(player, numbers++ % 99 + 1, UIRole.SUB);
        }
    }

    private static List<SquadPlace> Eleven(int firstId, int rating)
    {
        UIRole[] roles = [UIRole.GK, UIRole.LB, UIRole.LCB, UIRole.RCB, UIRole.RB, UIRole.LM, UIRole.LCM, UIRole.RCM, UIRole.RM, UIRole.LS, UIRole.RS];
        var names = new SquadNames();
        return [.. roles.Select((role, i) =>
        {
            var id = firstId + i;
            var dice = Dice.For(id, Topic.Squad);
            var player = FootballerMaker.Make(
                id, dice.Pick(Nation.All), RolePosition.Of(role), rating + dice.Bell(4), dice.Range(22, 33), female: false, names);
            return new SquadPlace(player, i + 1, role);
        })];
    }
}
