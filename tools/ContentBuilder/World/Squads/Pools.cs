using HV;
using Schema.Rules;

namespace ContentBuilder.World.Squads;

/// <summary>Players without a club: fillers of the two pools, the free market and a team of guests.</summary>
internal static class Pools
{
    private static readonly UIRole[] FirstRoles =
        [UIRole.GK, UIRole.LB, UIRole.LCB, UIRole.RCB, UIRole.RB, UIRole.LM, UIRole.LCM, UIRole.RCM, UIRole.RM, UIRole.LS, UIRole.RS];

    private static readonly UIPosition[] Bench =
        [UIPosition.GK, UIPosition.CB, UIPosition.LB, UIPosition.RB, UIPosition.CM, UIPosition.LM, UIPosition.RM, UIPosition.CF];

    /// <summary>The game never trades players below 2000: each pool needs eleven of them to count as a team.</summary>
    public static IReadOnlyList<SquadPlace> Fillers(int firstId) => [.. Eleven(firstId, 50, new Squadmates())];

    /// <summary>Eleven men and a bench, so that the user can make changes.</summary>
    public static IReadOnlyList<SquadPlace> Guests()
    {
        const int firstId = 2101, rating = 74;
        var names = new Squadmates();
        List<SquadPlace> squad = [.. Eleven(firstId, rating, names)];
        foreach (var position in Bench)
        {
            var place = squad.Count;
            squad.Add(new(Make(firstId + place, position, rating - 3, names), place + 1, UIRole.SUB));
        }
        return squad;
    }

    /// <summary>Men of all positions and countries whom careers may sign in a player's place.</summary>
    public static IEnumerable<SquadPlace> FreeAgents()
    {
        var names = new Squadmates();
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

    private static IEnumerable<SquadPlace> Eleven(int firstId, int rating, Squadmates names) =>
        FirstRoles.Select((role, i) => new SquadPlace(Make(firstId + i, RolePosition.Of(role), rating, names), i + 1, role));

    private static Footballer Make(int id, UIPosition position, int rating, Squadmates names)
    {
        var dice = Dice.For(id, Topic.Squad);
        return FootballerMaker.Make(id, dice.Pick(Nation.All), position, rating + dice.Bell(4), dice.Range(22, 33), female: false, names);
    }
}
