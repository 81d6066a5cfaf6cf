namespace HV;

/// <summary>The six groups that sum up a player, in the order in which every window shows them.</summary>
internal static class AbilityGroups
{
    private static readonly string[] Outfield = ["SPD", "SHO", "PAS", "DRI", "DEF", "PHY"], Keeper = ["SPD", "POS", "DIV", "HAN", "KIC", "REF"];
    private static readonly Color[] Bands = [Color.Parse("3EFFB9"), Color.Parse("65FA4D"), Color.Parse("D7FA4D"), Color.Parse("D33356")];

    /// <summary>Ids of texts.</summary>
    public static string[] Names(bool isKeeper) => isKeeper ? Keeper : Outfield;

    public static float[] InOrder(this Player.Hexagram sum) =>
        [sum._speed, sum._shootOrDefensivesPositioning, sum._passingOrBallControl, sum._dribblingOrReaction, sum._defanceOrKickOff, sum._physicalOrVision];

    /// <summary>The numbers that the user sees.</summary>
    public static int[] Shown(this Player.Hexagram sum) => [.. sum.InOrder().Select(static group => Player.GetUIAbilityValue((int)group))];

    /// <summary>Writes a value in the colour of its band. Bands are ten wide.</summary>
    /// <param name="best">The best band begins here.</param>
    public static void Write(Label text, int value, int best = 81)
    {
        text.text = $"{value}";
        text.color = Bands[Math.Clamp((best + 9 - value) / 10, 0, Bands.Length - 1)];
    }
}
