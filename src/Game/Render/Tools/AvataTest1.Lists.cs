/*
 * Lists the choices that AvataTest1 offers in its dropdowns, where an entry's position is the
 * index that the handlers receive. The names of faces, skins, eyes, eyebrows, beards and hair are
 * passed on as they stand, so they must match the assets. Coats, shorts and socks are only labels;
 * their style number is the index plus one.
 */
namespace HV;

public partial class AvataTest1
{
    private static readonly string[] faces =
    [
        "face_african", "face_african2", "face_african3", "face_asian", "face_asian2", "face_metis", "face_metis2", "face_metis3",
        "face_northeuropean", "face_northeuropean2", "face_northeuropean3", "face_northeuropean4",
        "face_southeuropean", "face_southeuropean2", "face_southeuropean3", "face_southeuropean4",
    ];

    private static readonly string[] skins = ["skin_african", "skin_asian", "skin_metis", "skin_northeuropean", "skin_southeuropean"];

    private static readonly string[] eyes =
        ["eye_darkblue", "eye_darkbrown", "eye_darkgreen", "eye_grey", "eye_lightblue", "eye_lightbrown", "eye_lightgreen"];

    private static readonly string[] FemaleHair =
    [
        "hair_balls", "hair_horsetail", "hair_Corisande", "hair_medium_straight_03", "hair_medium_wavy_02", "hair_ball_high_female",
        "hair_long_permed_female", "hair_long_straight_female", "hair_long_permed_08", "hair_short_permed_female", "hair_horsetail_high",
        "hair_long_wavy_female",
    ];

    private static readonly string[] eyebrows = Numbered("eyebrow_", 6), Beards = Numbered("Beard", 16);
    private static readonly string[] Coats = Numbered("", 27), Shorts = Numbered("", 6), Socks = Numbered("", 10);
    /// <summary>
    /// Both are used by index: the second shoe gives "shoe_3", and any gender but the first means
    /// female.
    /// </summary>
    private static readonly string[] Shoes = ["0", "3", "4", "9", "10", "13"], Genders = ["男", "女"];

    /// <summary>
    /// Counts from 1, so Numbered("Beard", 16) gives Beard1 to Beard16.
    /// </summary>
    private static string[] Numbered(string name, int count) => [.. Enumerable.Range(1, count).Select(number => $"{name}{number}")];
}
