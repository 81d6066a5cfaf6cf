using HV;
using Platform;
using Schema.Rules;

namespace ContentBuilder.World.Squads;

/// <summary>Draws the 22 players of a club.</summary>
internal static class ClubSquads
{
    /// <summary>Below this, wages and fees of the game turn negative.</summary>
    private const int Weakest = 46;

    private static readonly UIPosition[] Bench =
    [
        UIPosition.GK, UIPosition.GK, UIPosition.CB, UIPosition.CB, UIPosition.LB, UIPosition.RB,
        UIPosition.CM, UIPosition.DM, UIPosition.AM, UIPosition.CF, UIPosition.LW,
    ];

    /// <summary>Places of <see cref="Bench"/>. A master league's club keeps the first seven: GK, CB, CM, CF, LB, AM, RB.</summary>
    private static readonly int[] BenchOrder = [0, 2, 6, 9, 4, 8, 5, 1, 3, 7, 10];

    // From 17 years on.
    private static readonly int[] StarterAges = [1, 2, 4, 6, 8, 10, 11, 12, 12, 12, 12, 11, 10, 9, 7, 5, 4, 3, 2, 1];
    private static readonly int[] BenchAges = [5, 9, 11, 10, 9, 7, 6, 5, 5, 4, 4, 4, 3, 3, 3, 3, 3, 2, 1, 1];

    public static IReadOnlyList<SquadPlace> For(Club club)
    {
        var dice = Dice.For(club.Id, Topic.Squad);
        var numbers = new ShirtNumbers(dice);
        var names = new Squadmates();
        var squad = new List<SquadPlace>();

        var roles = LineUps.For(club.Id);
        var ratings = FirstEleven(club.Strength, roles, dice);
        for (var i = 0; i < roles.Length; i++)
            Add(RolePosition.Of(roles[i]), ratings[i], roles[i], StarterAges);
        for (var i = 0; i < Bench.Length; i++)
            Add(Bench[i], club.Strength - (i == 1 ? 9 : 2) - dice.Range(0, 7), UIRole.SUB, BenchAges);
        return [.. squad.Take(roles.Length), .. BenchOrder.Select(seat => squad[roles.Length + seat])];

        void Add(UIPosition position, int rating, UIRole role, int[] ages)
        {
            var age = 17 + dice.Weighted(ages) + (position == UIPosition.GK ? 2 : 0);
            var id = 100001 + (club.Id - 20000) * 100 + squad.Count;
            if (age < 20 && role == UIRole.SUB) rating = Math.Min(rating, club.Strength - 5);
            // Nobody is among the best of the world at 18 or at 36.
            if (age < 20 && rating > 75) age += 4;
            if (age > 33 && rating > 82) age -= 4;
            rating = Math.Max(rating, Weakest);
            var player = FootballerMaker.Make(id, Origins.Draw(club, rating, dice), position, rating, age, female: false, names);
            squad.Add(new(player, numbers.Next(position, role != UIRole.SUB), role));
        }
    }

    /// <summary>Eleven ratings with the wished mean: most close together, one star.</summary>
    private static int[] FirstEleven(int strength, UIRole[] roles, Rng dice)
    {
        var ratings = new int[roles.Length];
        for (var i = 0; i < ratings.Length; i++) ratings[i] = strength + dice.Bell(5);
        var star = dice.Weighted([.. roles.Select(Fame)]);
        ratings[star] = Math.Min(strength + dice.Range(4, 9), 90);
        for (var surplus = ratings.Sum() - strength * ratings.Length; surplus != 0; surplus -= Math.Sign(surplus))
        {
            var other = (star + dice.Range(1, ratings.Length)) % ratings.Length;
            ratings[other] -= Math.Sign(surplus);
        }
        return ratings;
    }

    /// <summary>Stars score and create more often than they defend.</summary>
    private static int Fame(UIRole role) => RolePosition.Of(role) switch
    {
        UIPosition.CF => 8,
        UIPosition.LW or UIPosition.RW or UIPosition.AM => 7,
        UIPosition.CM or UIPosition.LM or UIPosition.RM => 4,
        UIPosition.DM or UIPosition.CB => 2,
        _ => 1,
    };
}
