/*
 * Turns a player's abilities into one number for a given position. At picks the formula by
 * position, with left and right sharing one, and makes a whole number of the mean; SUB and COUNT
 * have no formula and rate 0. Each formula multiplies abilities by whole weights and divides by
 * the sum of those weights, so 80 in everything rates 80 wherever the position counts in full.
 * Whoever changes a weight must change the divisor with it, or the position shifts against all
 * others.
 */
using HV;

namespace Schema.Rules;

/// <summary>How good a player is at each position.</summary>
public static class PlayerRating
{
    /// <summary>
    /// The weighted mean of the abilities that count at a position, rounded. An outfield player between
    /// the posts is worth half.
    /// </summary>
    /// <param name="main">The player's main position, null when he has none.</param>
    public static int At(UIPosition position, in PlayerAttributes a, UIPosition? main) => position switch
    {
        UIPosition.GK => (int)(Goalkeeper(a) * (main is null or UIPosition.GK ? 1 : 0.5f) + 0.5f),
        UIPosition.LB or UIPosition.RB => (int)(SideBack(a) + 0.5f),
        UIPosition.CB => (int)(CentreBack(a) + 0.5f),
        UIPosition.LWB or UIPosition.RWB => (int)(WingBack(a) + 0.5f),
        // Rounded down, unlike all others: stored line-ups and prices count on it.
        UIPosition.DM => (int)DefensiveMidfielder(a),
        UIPosition.LM or UIPosition.RM => (int)(SideMidfielder(a) + 0.5f),
        UIPosition.CM => (int)(CentralMidfielder(a) + 0.5f),
        UIPosition.AM => (int)(AttackingMidfielder(a) + 0.5f),
        UIPosition.LW or UIPosition.RW => (int)(Winger(a) + 0.5f),
        UIPosition.SS or UIPosition.CF => (int)(Striker(a) + 0.5f),
        _ => 0,
    };

    /// <summary>
    /// The weights 8, 8, 8, 4, 1 and 1 add up to 30. At halves the mean before it rounds: an
    /// outfield player with 81 throughout gets 40.5 and so 41.
    /// </summary>
    private static float Goalkeeper(in PlayerAttributes a) =>
        (a.Reaction * 8 + a.BallControl * 8 + a.DefensivePositioning * 8 + a.Vision * 4 + a.ShortPass + a.HighPass) / 30f;

    private static float SideBack(in PlayerAttributes a) =>
        (a.Reaction * 2 + a.Acceleration + a.Velocity + a.Stamina * 2 + a.StandingTackle * 2 + a.SlidingTackle * 3
            + a.BallControl + a.ShortPass + a.DefensivePositioning * 2) / 15f;

    /// <summary>
    /// A weighted sum of 1207 is 80.47 and rates 80, while 1208 is 80.53 and rates 81.
    /// </summary>
    private static float CentreBack(in PlayerAttributes a) =>
        (a.Reaction + a.Velocity + a.Balance * 2 + a.StandingTackle * 4 + a.SlidingTackle * 2
            + a.BallControl + a.ShortPass + a.DefensivePositioning * 3) / 15f;

    private static float WingBack(in PlayerAttributes a) =>
        (a.Reaction * 2 + a.Acceleration + a.Velocity + a.Stamina * 2 + a.StandingTackle * 2 + a.SlidingTackle * 2
            + a.BallControl * 2 + a.Dribble + a.ShortPass * 2 + a.DefensivePositioning * 2) / 17f;

    /// <summary>
    /// At cuts off the fraction here: a weighted sum of 1439 gives 79.94 and so 79, where rounding
    /// would make it 80.
    /// </summary>
    private static float DefensiveMidfielder(in PlayerAttributes a) =>
        (a.Reaction * 2 + a.Stamina + a.Balance + a.StandingTackle * 3 + a.SlidingTackle + a.BallControl * 2
            + a.ShortPass * 3 + a.HighPass * 2 + a.Vision + a.DefensivePositioning * 2) / 18f;

    private static float SideMidfielder(in PlayerAttributes a) =>
        (a.Reaction * 2 + a.Acceleration * 2 + a.Velocity + a.Stamina + a.BallControl * 3 + a.Dribble * 3
            + a.ShortPass * 2 + a.HighPass + a.Shot + a.Vision) / 17f;

    private static float CentralMidfielder(in PlayerAttributes a) =>
        (a.Reaction + a.Stamina + a.StandingTackle + a.BallControl * 3 + a.Dribble + a.ShortPass * 3
            + a.HighPass * 2 + a.Vision * 2) / 14f;

    private static float AttackingMidfielder(in PlayerAttributes a) =>
        (a.Reaction * 2 + a.Acceleration * 2 + a.Velocity + a.Agility + a.BallControl * 6 + a.Dribble * 4
            + a.ShortPass * 6 + a.HighPass * 2 + a.Shot * 2 + a.Vision * 4) / 30f;

    private static float Winger(in PlayerAttributes a) =>
        (a.Reaction + a.Velocity + a.Acceleration + a.Agility + a.BallControl * 2 + a.Dribble * 2
            + a.ShortPass * 2 + a.Shot * 2 + a.Vision) / 13f;

    /// <summary>
    /// Dividing term by term can differ from a single division in the last bits of the float. The
    /// rating doesn't feel it, since a number of seventeenths comes no nearer to a half than 1/34.
    /// </summary>
    private static float Striker(in PlayerAttributes a) =>
        a.Reaction * 2 / 17f + a.Acceleration / 17f + a.Velocity / 17f + a.Balance / 17f + a.ShotPower * 2 / 17f
        + a.BallControl * 2 / 17f + a.Dribble * 2 / 17f + a.ShortPass / 17f + a.Shot * 4 / 17f + a.Volley / 17f;
}
