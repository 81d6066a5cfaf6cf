using HV;
using Schema.Rules;

namespace ContentBuilder.World.Squads;

/// <summary>
/// Calls up the best of a country. Where its players at known clubs don't reach the country's real level, men who play
/// elsewhere fill the gaps.
/// </summary>
internal sealed class NationalSquads(IEnumerable<Footballer> clubPlayers)
{
    private static readonly UIPosition[] Bench =
    [
        UIPosition.GK, UIPosition.GK, UIPosition.CB, UIPosition.CB, UIPosition.LB, UIPosition.RB,
        UIPosition.CM, UIPosition.DM, UIPosition.AM, UIPosition.LW, UIPosition.CF, UIPosition.CF,
    ];

    /// <summary>By so much a man of the bench must surpass a starter to take his place.</summary>
    private const int ClearlyBetter = 3;

    private readonly Dictionary<Nation, List<Footballer>> byNation = clubPlayers
        .GroupBy(p => p.Nation)
        .ToDictionary(g => g.Key, g => g.OrderByDescending(p => p.Rating).ThenBy(p => p.Id).ToList());

    public IReadOnlyList<SquadPlace> Men(Nation nation)
    {
        var known = byNation.GetValueOrDefault(nation) ?? [];
        var names = new Squadmates();
        // Countries with leagues of their own know all their good players.
        var patience = LeagueNation.All.Any(n => n.Nation == nation) ? 12 : 2;
        return Call(nation.MenId, nation.MenStrength, Bench, (position, rating, id) =>
        {
            var best = known.Where(p => Plays(p, position) && !names.HasSurnameOf(p.Name)).MaxBy(p => At(position, p));
            if (best is null || At(position, best) < rating - patience) return Draw(nation, position, rating, id, female: false, names);
            known.Remove(best);
            names.Add(best.Name);
            names.AddHair(best.Look.Hair);
            return best;
        });
    }

    public static IReadOnlyList<SquadPlace> Women(Nation nation)
    {
        var names = new Squadmates();
        return Call(nation.WomenId, nation.WomenStrength, Bench[..9], (position, rating, id) => Draw(nation, position, rating, id, female: true, names));
    }

    private static List<SquadPlace> Call(int team, int strength, UIPosition[] bench, Func<UIPosition, int, int, Footballer> find)
    {
        var dice = Dice.For(team, Topic.Squad);
        var numbers = new ShirtNumbers(dice);
        var squad = new List<SquadPlace>();
        foreach (var role in LineUps.For(team)) Add(RolePosition.Of(role), strength + dice.Bell(4), role);
        foreach (var position in bench) Add(position, strength - 2 - dice.Range(0, 6), UIRole.SUB);
        for (var seat = squad.Count - bench.Length; seat < squad.Count; seat++) Promote(squad, seat);
        return squad;

        void Add(UIPosition position, int rating, UIRole role) =>
            squad.Add(new(find(position, rating, FirstId(team) + squad.Count), numbers.Next(position, role != UIRole.SUB), role));
    }

    /// <summary>A known player may be called up for the bench and still be better than a starter. The shirt numbers stay where they are.</summary>
    private static void Promote(List<SquadPlace> squad, int seat)
    {
        var reserve = squad[seat].Player;
        var places = Enumerable.Range(0, squad.Count).Where(i => squad[i].Role != UIRole.SUB).ToArray();
        // the line-up may have no place of his own
        var own = places.Where(i => Plays(reserve, RolePosition.Of(squad[i].Role))).ToArray();
        var place = (own.Length > 0 ? own : places).MaxBy(Gain);
        if (Gain(place) < ClearlyBetter) return;
        squad[seat] = squad[seat] with { Player = squad[place].Player };
        squad[place] = squad[place] with { Player = reserve };

        int Gain(int i) => At(RolePosition.Of(squad[i].Role), reserve) - At(RolePosition.Of(squad[i].Role), squad[i].Player);
    }

    private static bool Plays(Footballer player, UIPosition position) =>
        player.Position == position || player.Second == position || player.Position == Neighbour(position);

    /// <summary>The position on the same flank or line whose players do the same job.</summary>
    private static UIPosition Neighbour(UIPosition position) => position switch
    {
        UIPosition.LB => UIPosition.LWB,
        UIPosition.LWB => UIPosition.LB,
        UIPosition.RB => UIPosition.RWB,
        UIPosition.RWB => UIPosition.RB,
        UIPosition.LM => UIPosition.LW,
        UIPosition.LW => UIPosition.LM,
        UIPosition.RM => UIPosition.RW,
        UIPosition.RW => UIPosition.RM,
        _ => position,
    };

    private static int At(UIPosition position, Footballer player) => PlayerRating.At(position, player.Attributes, player.Position);

    /// <summary>Women's ids lie between 10000 and 99999, men's outside.</summary>
    private static int FirstId(int team) => team > 10100 ? 10001 + (team - 10100) * 100 : 200001 + (team - 10000) * 100;

    private static Footballer Draw(Nation nation, UIPosition position, int rating, int id, bool female, Squadmates names)
    {
        var age = 20 + Dice.For(id, Topic.Age).Weighted([3, 5, 7, 9, 10, 11, 11, 10, 9, 8, 7, 5, 3, 2, 1]);
        return FootballerMaker.Make(id, nation, position, rating, age, female, names);
    }
}
