using Platform;

namespace ContentBuilder.World.Squads;

/// <summary>Hair models by who wears them. A name that stands twice is worn twice as often.</summary>
internal static class HairNames
{
    private static readonly string[] MenStraight =
    [
        "hair_short_crop", "hair_short_crop", "hair_short_crop", "hair_short_sidepart", "hair_short_sidepart", "hair_short_sidepart",
        "hair_short_quiff", "hair_short_quiff", "hair_short_quiff", "hair_short_fade", "hair_short_fade", "hair_short_fade",
        "hair_short_buzz", "hair_short_buzz", "hair_short_straight_01", "hair_short_straight_04", "hair_short_helmet_01",
        "hair_short_wavy_01", "hair_short_wavy_01", "hair_short_wavy_09", "hair_short_wavy_09", "hair_medium_wavy_03", "hair_medium_wavy_05",
        "hair_medium_straight_02", "hair_medium_straight_04", "hair_medium_straight_05", "hair_medium_straight_06", "hair_medium_straight_07",
        "hair_medium_straight_11", "hair_medium_curls", "hair_long_wavy_01", "hair_long_straight_03", "hair_horsetail", "hair_balls",
    ];
    private static readonly string[] MenCurly =
    [
        "hair_short_buzz", "hair_short_buzz", "hair_short_buzz", "hair_short_afro_fade", "hair_short_afro_fade", "hair_short_fade", "hair_short_fade",
        "hair_short_permed_02", "hair_short_permed_03", "hair_short_permed_04", "hair_short_permed_05", "hair_medium_permed_01", "hair_medium_permed_03",
        "hair_medium_afro", "hair_medium_dread_01", "hair_medium_dread_02", "hair_medium_dread_03", "hair_long_dread_01", "hair_cornrows", "hair_bald",
    ];
    private static readonly string[] MenAged = ["hair_receding", "hair_receding", "hair_bald", "hair_short_buzz"];
    private static readonly string[] WomenStraight =
    [
        "hair_horsetail_high", "hair_horsetail_high", "hair_horsetail_high", "hair_female_referee", "hair_female_referee", "hair_ball_high_female",
        "hair_long_braid_female", "hair_Corisande", "hair_long_straight_female", "hair_long_straight_female", "hair_long_wavy_female",
        "hair_long_wavy_female", "hair_long_wavy_02", "hair_long_straight_10", "hair_medium_straight_03", "hair_medium_wavy_02",
        "hair_short_bob_female", "hair_short_wavy_09",
    ];
    private static readonly string[] WomenCurly =
    [
        "hair_ball_high_female", "hair_female_referee", "hair_long_braid_female", "hair_horsetail_high", "hair_cornrows", "hair_cornrows",
        "hair_long_permed_female", "hair_long_permed_female", "hair_short_permed_female", "hair_long_permed_08", "hair_medium_afro",
        "hair_long_dread_01", "hair_medium_dread_01",
    ];

    public static string Draw(Skin skin, Nation nation, int age, bool female, Rng dice)
    {
        var curly = skin == Skin.African || (skin == Skin.Metis && dice.Chance(CurlyPercent(nation)));
        if (female) return dice.Pick(curly ? WomenCurly : WomenStraight);
        return dice.Pick(age > 31 && dice.Chance(25) ? MenAged : curly ? MenCurly : MenStraight);
    }

    /// <summary>Brown skin goes with curls where many have African forebears, as in Brazil, and not in India or Mexico.</summary>
    private static int CurlyPercent(Nation nation) => Math.Min(45, 80 * nation.Looks[(int)Skin.African] / Math.Max(1, nation.Looks[(int)Skin.Metis]));
}
