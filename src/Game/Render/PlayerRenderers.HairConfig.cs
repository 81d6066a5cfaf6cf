namespace HV;

public partial class PlayerRenderers
{
    /// <summary>How solid a strand must be to be drawn, by hairstyle.</summary>
    public static readonly IReadOnlyDictionary<string, float> HairConfig = Table(
        (.99f, """
            hair_long_permed_04 hair_long_permed_05 hair_long_permed_06 hair_long_permed_07
            hair_long_straight_03 hair_long_straight_04 hair_long_straight_05 hair_long_straight_10 hair_long_wavy_02
            hair_medium_dread_01 hair_medium_dread_02 hair_medium_dread_03 hair_medium_permed_01 hair_medium_permed_03
            hair_medium_straight_02 hair_medium_straight_04 hair_medium_straight_05 hair_medium_straight_06 hair_medium_straight_07
            hair_medium_wavy_03 hair_medium_wavy_05 hair_short_permed_03 hair_short_permed_04 hair_short_permed_05
            hair_short_straight_01 hair_short_straight_04 hair_short_helmet_01 hair_short_wavy_09
            hair_Corisande hair_Brannock hair_tessmer hair_pemberly
            """),
        (.59f, "hair_female_referee hair_horsetail hair_horsetail_high"),
        (.39f, "hair_medium_permed_02"),
        (.29f, "hair_varnholt"),
        (.19f, "hair_short_permed_02"),
        (.1f, "hair_long_straight_female hair_long_permed_female"),
        (.09f, "hair_medium_straight_11"),
        (.08f, "hair_Edric_Valtrick hair_dellacort"));

    /// <summary>0 for styles outside the table.</summary>
    internal static float CutoffOf(string hair) => HairConfig.TryGetValue(hair, out var cutoff) ? cutoff : 0;

    private static Dictionary<string, float> Table(params (float Cutoff, string Styles)[] rows) => rows
        .SelectMany(row => row.Styles.Split((char[])[' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries).Select(style => (style, row.Cutoff)))
        .ToDictionary(entry => entry.style, entry => entry.Cutoff, StringComparer.Ordinal);
}
