using HV;
using Platform;
using Schema.Rules;

namespace ContentBuilder.World.Squads;

/// <summary>Shares out a player's ability so that he looks like his position and rates exactly as wished.</summary>
internal static class Abilities
{
    private const int Count = 17, Lowest = 25, Highest = 94;

    /// <summary>
    /// How far a typical player of a position lies above or below his rating: balance, reaction, acceleration,
    /// velocity, stamina, agility, shot power, standing tackle, sliding tackle, ball control, dribble, short pass,
    /// high pass, shot, volley, defensive positioning, vision.
    /// </summary>
    private static int[] Typical(UIPosition position) => position switch
    {
        UIPosition.GK => [-4, 2, -16, -16, -22, -4, -22, -34, -36, 1, -32, -12, -8, -38, -36, 1, -3],
        UIPosition.CB => [6, -1, -11, -7, -5, -14, -12, 4, 2, -9, -20, -6, -9, -30, -32, 2, -14],
        UIPosition.LB or UIPosition.RB => [-6, -1, 5, 6, 5, 1, -14, 0, 1, -4, -6, -3, -3, -24, -26, -1, -9],
        UIPosition.LWB or UIPosition.RWB => [-7, -1, 6, 6, 6, 3, -12, -3, -2, 0, 1, 0, 0, -20, -22, -4, -5],
        UIPosition.DM => [3, 0, -9, -9, 5, -6, -5, 3, 0, 0, -7, 2, 1, -14, -16, 2, 0],
        UIPosition.CM => [-5, 1, -4, -5, 5, 1, -3, -8, -12, 3, 0, 4, 2, -7, -10, -8, 3],
        UIPosition.LM or UIPosition.RM => [-9, 0, 6, 6, 3, 5, -3, -18, -20, 2, 4, -1, 0, -5, -9, -20, -2],
        UIPosition.AM => [-10, 0, 1, -2, -4, 6, 0, -26, -30, 4, 4, 3, 0, 0, -3, -24, 4],
        UIPosition.LW or UIPosition.RW => [-10, -1, 8, 8, -1, 8, 0, -28, -32, 1, 5, -2, -4, 0, -3, -28, -3],
        UIPosition.SS => [-5, 1, 3, 2, -4, 5, 1, -30, -34, 2, 3, -1, -6, 2, 2, -30, 0],
        _ => [3, 1, -1, 1, -5, -3, 5, -32, -36, -1, -3, -9, -16, 5, 4, -32, -9],
    };

    /// <summary>Kinds of player: fast, strong, skilful, hard-working. Each trades some abilities for others.</summary>
    private static readonly int[][] Styles =
    [
        [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
        [-4, 0, 7, 8, 0, 4, 0, -2, 0, -2, 0, -3, -2, -2, 0, -2, -3],
        [8, 0, -5, -4, 2, -6, 6, 2, 2, -2, -3, -2, 0, 2, 2, 1, -2],
        [-3, 1, -3, -4, -4, 3, 0, -3, -4, 4, 5, 4, 3, 1, 2, -3, 5],
        [2, 3, 0, 0, 8, 0, -2, 3, 3, -3, -4, 0, 0, -3, -3, 3, -1],
    ];

    public static PlayerAttributes Draw(UIPosition position, int rating, int age, Rng dice)
    {
        var typical = Typical(position);
        var style = Styles[position == UIPosition.GK ? 0 : dice.Range(0, Styles.Length)];
        var values = new int[Count];
        for (var i = 0; i < Count; i++) values[i] = Bound(rating + typical[i] + style[i] + dice.Bell(6));
        if (age > 30) Slow(values, age - 30);
        return Reach(position, rating, values);
    }

    /// <summary>Veterans lose pace and stamina and know more.</summary>
    private static void Slow(int[] values, int years)
    {
        foreach (var i in (ReadOnlySpan<int>)[2, 3, 4, 5]) values[i] = Bound(values[i] - years * 2);
        foreach (var i in (ReadOnlySpan<int>)[15, 16]) values[i] = Bound(values[i] + years);
    }

    private static PlayerAttributes Reach(UIPosition position, int rating, int[] values)
    {
        for (var step = 0; step < 100; step++)
        {
            var made = Pack(values);
            var missing = rating - PlayerRating.At(position, made, position);
            if (missing == 0) return made;
            for (var i = 0; i < Count; i++) values[i] = Bound(values[i] + missing);
        }
        throw new InvalidOperationException($"No abilities give a {position} the rating {rating}.");
    }

    private static int Bound(int value) => Math.Clamp(value, Lowest, Highest);

    private static PlayerAttributes Pack(int[] v) =>
        new(v[0], v[1], v[2], v[3], v[4], v[5], v[6], v[7], v[8], v[9], v[10], v[11], v[12], v[13], v[14], v[15], v[16]);
}
