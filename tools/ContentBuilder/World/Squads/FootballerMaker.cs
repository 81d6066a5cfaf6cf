using HV;
using Platform;

namespace ContentBuilder.World.Squads;

internal static class FootballerMaker
{
    /// <param name="taken">What the player's team-mates have; his own is added.</param>
    public static Footballer Make(int id, Nation nation, UIPosition position, int rating, int age, bool female, Squadmates taken)
    {
        var dice = Dice.For(id, Topic.Player);
        var (name, fullName) = NameBook.Draw(nation, female, dice, Dice.For(id, Topic.Name), taken);
        var height = nation.Height + Build(position) + dice.Bell(10) - (female ? 12 : 0);
        var birthday = (Footballer.Year - age) * 10000 + dice.Range(1, 13) * 100 + dice.Range(1, 29);
        return new(
            id, name, fullName, birthday, height, Weight(height, position, female, dice), nation,
            position, SecondPosition(position, dice), rating, Abilities.Draw(position, rating, age, dice),
            dice.Chance(LeftFooted(position)), dice.Range(5, 11), Looks.Draw(nation, age, female, dice, taken));
    }

    /// <summary>Centimetres above or below the mean of all footballers.</summary>
    private static int Build(UIPosition position) => position switch
    {
        UIPosition.GK => 8,
        UIPosition.CB => 6,
        UIPosition.CF => 3,
        UIPosition.DM => 1,
        UIPosition.CM => -1,
        _ => -4,
    };

    private static int Weight(int height, UIPosition position, bool female, Rng dice)
    {
        var stocky = position is UIPosition.CB or UIPosition.CF or UIPosition.GK ? 6 : 0;
        var mass = 228 + stocky + dice.Bell(12) - (female ? 10 : 0);
        return height * height * mass / 100000;
    }

    private static int LeftFooted(UIPosition position) => position switch
    {
        UIPosition.LB or UIPosition.LWB => 82,
        UIPosition.LM => 60,
        UIPosition.LW => 40,
        UIPosition.RB or UIPosition.RWB => 3,
        UIPosition.RM => 12,
        UIPosition.RW => 30,
        _ => 20,
    };

    private static UIPosition? SecondPosition(UIPosition position, Rng dice)
    {
        if (position == UIPosition.GK || dice.Chance(45)) return null;
        UIPosition[] near = position switch
        {
            UIPosition.LB => [UIPosition.LWB, UIPosition.LM, UIPosition.CB],
            UIPosition.RB => [UIPosition.RWB, UIPosition.RM, UIPosition.CB],
            UIPosition.LWB => [UIPosition.LB, UIPosition.LM],
            UIPosition.RWB => [UIPosition.RB, UIPosition.RM],
            UIPosition.CB => [UIPosition.DM, UIPosition.DM, UIPosition.LB, UIPosition.RB],
            UIPosition.DM => [UIPosition.CM, UIPosition.CM, UIPosition.CB],
            UIPosition.CM => [UIPosition.DM, UIPosition.AM],
            UIPosition.LM => [UIPosition.LW, UIPosition.RM, UIPosition.LB],
            UIPosition.RM => [UIPosition.RW, UIPosition.LM, UIPosition.RB],
            UIPosition.AM => [UIPosition.CM, UIPosition.SS, UIPosition.LW],
            UIPosition.LW => [UIPosition.LM, UIPosition.RW, UIPosition.CF],
            UIPosition.RW => [UIPosition.RM, UIPosition.LW, UIPosition.CF],
            _ => [UIPosition.SS, UIPosition.LW, UIPosition.RW],
        };
        return dice.Pick(near);
    }
}
