using System.Numerics;

namespace Football;

/// <summary>Two opponents side by side at the ball lean on each other and hold each other off with an arm.</summary>
internal sealed class Jostle
{
    public const float Near = 1.3f;

    /// <summary>From -1 for a man at his left shoulder to 1 for one at his right.</summary>
    private float wanted, side;

    public void Shape(ref Posture p, Motion motion, Vector2? nearest, float keen)
    {
        var now = 0f;
        if (nearest is { } way)
            now = keen * Curve.Ease(Near, 0.85f, Calc.Length(way))
                * Math.Clamp(1.4f * Calc.Dot(Calc.Unit(way), Motion.RightOf(Motion.Ahead(motion.Facing))), -1, 1);
        wanted += (now - wanted) * 0.15f;
        side += (wanted - side) * 0.15f;
        p.HipTilt += 4 * side;
        p.BackTilt += 7 * side;
        if (side > 0) HoldOff(ref p.RightArm, ref p.RightArmOut, ref p.RightElbow, side);
        else HoldOff(ref p.LeftArm, ref p.LeftArmOut, ref p.LeftElbow, -side);
    }

    private static void HoldOff(ref float swing, ref float apart, ref float elbow, float share)
    {
        swing += (28 - 0.8f * swing) * share;
        apart += (60 - apart) * share;
        elbow += (62 - elbow) * share;
    }
}
