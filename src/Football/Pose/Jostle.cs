using System.Numerics;

namespace Football;

/// <summary>Two opponents side by side at the ball lean on each other and hold each other off with an arm.</summary>
internal sealed class Jostle
{
    public const float Near = 1.3f;

    /// <summary>From -1 for a man at his left shoulder to 1 for one at his right.</summary>
    private float wanted, side;

    public void Shape(ref Posture c, Motion motion, Vector2? nearest, float keen)
    {
        var now = 0f;
        if (nearest is { } way)
            now = keen * Curve.Ease(Near, 0.85f, Turns.Length(way))
                * Math.Clamp(1.4f * Calc.Dot(Calc.Unit(way), Motion.RightOf(Motion.Ahead(motion.Facing))), -1, 1);
        wanted += (now - wanted) * 0.15f;
        side += (wanted - side) * 0.15f;
        c.HipTilt += 4 * side;
        c.BackTilt += 7 * side;
        if (side > 0) HoldOff(ref c.RightArm, ref c.RightArmOut, ref c.RightElbow, side);
        else HoldOff(ref c.LeftArm, ref c.LeftArmOut, ref c.LeftElbow, -side);
    }

    private static void HoldOff(ref float swing, ref float apart, ref float elbow, float share)
    {
        swing += (28 - 0.8f * swing) * share;
        apart += (60 - apart) * share;
        elbow += (62 - elbow) * share;
    }
}
