using Platform;

namespace ContentBuilder.World.Squads;

/// <summary>Draws a head that fits a player's country and age. The game mixes the head's shape itself.</summary>
internal static class Looks
{
    /// <summary>These three beard textures are clean-shaven.</summary>
    private static readonly string[] Shaved = ["Beard12", "Beard13", "Beard14"];

    private static readonly int[] Faces = [4, 4, 3, 3, 2];

    private static readonly string[] MenStraight =
        ["hair_short_crop", "hair_short_crop", "hair_short_sidepart", "hair_short_sidepart", "hair_short_quiff", "hair_short_quiff", "hair_short_fade", "hair_short_fade",
         "hair_short_buzz", "hair_medium_curls", "hair_short_wavy_01", "hair_long_wavy_01", "hair_long_straight_03", "hair_horsetail", "hair_balls"];
    private static readonly string[] MenCurly =
        ["hair_short_buzz", "hair_short_buzz", "hair_short_afro_fade", "hair_short_afro_fade", "hair_short_fade", "hair_short_fade", "hair_medium_afro",
         "hair_medium_dread_01", "hair_long_dread_01", "hair_cornrows", "hair_bald"];
    private static readonly string[] MenAged = ["hair_receding", "hair_bald", "hair_short_buzz"];
    private static readonly string[] WomenStraight =
        ["hair_horsetail_high", "hair_horsetail_high", "hair_horsetail_high", "hair_ball_high_female", "hair_long_braid_female", "hair_long_braid_female",
         "hair_short_bob_female", "hair_long_straight_female"];
    private static readonly string[] WomenCurly = ["hair_medium_afro", "hair_ball_high_female", "hair_long_braid_female", "hair_cornrows", "hair_horsetail_high"];

    // Places in the hair colour tables: 0 black, 1 dark brown, 2 brown, 3 chestnut, 4 dark blond, 5 blond, 6 red, 7 grey, 8 platinum.
    private static readonly int[][] HairColours =
    [
        [4, 18, 24, 14, 18, 14, 6, 1, 1],
        [26, 36, 22, 8, 4, 2, 1, 1, 0],
        [94, 4, 0, 0, 0, 0, 0, 0, 2],
        [62, 26, 8, 2, 0, 0, 0, 0, 2],
        [80, 12, 4, 1, 0, 0, 0, 0, 3],
    ];

    private static readonly string[] Eyes = ["eye_darkbrown", "eye_lightbrown", "eye_darkblue", "eye_lightblue", "eye_grey", "eye_darkgreen", "eye_lightgreen"];
    private static readonly int[][] EyeColours =
    [
        [14, 12, 20, 26, 12, 8, 8],
        [44, 28, 6, 6, 4, 6, 6],
        [94, 6, 0, 0, 0, 0, 0],
        [74, 20, 1, 1, 0, 2, 2],
        [90, 10, 0, 0, 0, 0, 0],
    ];

    public static Look Draw(Nation nation, int age, bool female, Rng dice)
    {
        var skin = dice.Weighted(nation.Looks);
        var group = ((Skin)skin).ToString().ToLowerInvariant();
        var face = dice.Range(1, Faces[skin] + 1);
        return new(
            $"skin_{group}",
            face == 1 ? $"face_{group}" : $"face_{group}{face}",
            Hair((Skin)skin, age, female, dice),
            dice.Weighted(HairColours[skin]),
            female || dice.Chance(age < 22 ? 70 : 35) ? dice.Pick(Shaved) : $"Beard{dice.Range(1, 17)}",
            Eyes[dice.Weighted(EyeColours[skin])],
            $"eyebrow_{dice.Range(1, 7)}");
    }

    private static string Hair(Skin skin, int age, bool female, Rng dice)
    {
        var curly = skin == Skin.African || skin == Skin.Metis && dice.Chance(40);
        if (female) return dice.Pick(curly ? WomenCurly : WomenStraight);
        return dice.Pick(age > 31 && dice.Chance(25) ? MenAged : curly ? MenCurly : MenStraight);
    }
}
