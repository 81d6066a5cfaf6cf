using HV;
using Platform;

namespace ContentBuilder.World.Squads;

/// <summary>Hands out shirt numbers: old habits for the first eleven, free choice on the bench.</summary>
internal sealed class ShirtNumbers(Rng dice)
{
    private readonly HashSet<int> taken = [];

    public int Next(UIPosition position, bool starter)
    {
        var wish = Usual(position).FirstOrDefault(n => !taken.Contains(n));
        var number = starter && wish > 0 && !dice.Chance(15) ? wish : Free(starter ? 4 : 12, position == UIPosition.GK ? 41 : 36);
        taken.Add(number);
        return number;
    }

    private int Free(int from, int to)
    {
        while (true)
        {
            var number = dice.Range(from, to);
            if (!taken.Contains(number)) return number;
        }
    }

    private static int[] Usual(UIPosition position) => position switch
    {
        UIPosition.GK => [1],
        UIPosition.LB or UIPosition.LWB => [3],
        UIPosition.RB or UIPosition.RWB => [2],
        UIPosition.CB => [4, 5, 6],
        UIPosition.DM => [6, 4, 8],
        UIPosition.CM => [8, 6, 10, 14],
        UIPosition.AM => [10, 8, 20],
        UIPosition.LM or UIPosition.LW => [11, 17],
        UIPosition.RM or UIPosition.RW => [7, 17],
        _ => [9, 10, 19],
    };
}
