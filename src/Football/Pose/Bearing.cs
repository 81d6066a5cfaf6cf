namespace Football;

/// <summary>What trunk and arms do while the legs stand, walk or run.</summary>
internal static class Bearing
{
    private const float Degrees = 180 / Maths.Pi, Cycle = 2 * Maths.Pi;

    public static void Fill(ref Posture c, Gait gait, Motion motion, in BodyState state, int age)
    {
        var pace = gait.Pace;
        var swing = Maths.Cos((gait.Phase + 0.04f) * Cycle);
        var stance = (gait.Phase - pace.Stance / 2) * Cycle;
        var ahead = Motion.Ahead(motion.Facing);
        var right = Motion.RightOf(ahead);
        var leanAhead = (motion.Lean.X * ahead.X + motion.Lean.Y * ahead.Y) * Degrees;
        var leanRight = (motion.Lean.X * right.X + motion.Lean.Y * right.Y) * Degrees;

        // Runners lean into their way, whichever way they face.
        var forwards = (motion.Way.X * ahead.X + motion.Way.Y * ahead.Y) * pace.Lean;

        // Shuffling and backing men go low.
        var low = (1 - motion.Running) * Curve.Ease(0.3f, 2.5f, motion.Speed);
        c.Rise = -pace.Drop - pace.Bounce * Maths.Cos(2 * stance) * (1 - low) - 0.12f * low - gait.Sag;
        c.HipTurn = motion.HipTurn - pace.Twist * 0.7f * swing;
        c.HipBow = 0.5f * (forwards + leanAhead);
        c.HipTilt = 0.6f * leanRight + 0.35f * pace.Twist * Maths.Cos(stance);
        c.BackTurn = -0.8f * motion.HipTurn + pace.Twist * 1.7f * swing;
        c.BackBow = 0.6f * forwards + 0.5f * leanAhead + 3 + 7 * state.Fatigue + 12 * low;
        c.BackTilt = 0.4f * leanRight - 0.35f * pace.Twist * Maths.Cos(stance);
        c.Look = 1;

        c.LeftArm = -pace.Arm * swing - 2;
        c.RightArm = pace.Arm * swing - 2;
        c.LeftArmOut = c.RightArmOut = 11 + 0.04f * pace.Elbow;
        c.LeftArmRoll = c.RightArmRoll = 0.12f * pace.Elbow;
        c.LeftElbow = pace.Elbow - pace.ElbowSwing * swing;
        c.RightElbow = pace.Elbow + pace.ElbowSwing * swing;
        c.LeftWrist = c.RightWrist = 10;

        // Legs in the air hang a little bent.
        (c.LeftLeg, c.LeftKnee, c.LeftFoot) = (14, 28, 20);
        (c.RightLeg, c.RightKnee, c.RightFoot) = (6, 34, 24);
        Live(ref c, motion.Speed, state.Fatigue, age);
    }

    /// <summary>A standing man breathes and shifts his weight.</summary>
    private static void Live(ref Posture c, float speed, float fatigue, int age)
    {
        var still = 1 - Curve.Ease(0.2f, 1.2f, speed);
        if (still <= 0) return;
        var breath = Maths.Sin(age * (0.014f + 0.012f * fatigue)) * still * (1 + 2 * fatigue);
        var shift = Maths.Sin(age * 0.0061f) * Maths.Sin(age * 0.0023f) * still;
        var look = Maths.Sin(age * 0.0089f) * Maths.Sin(age * 0.0031f) * still;
        c.BackBow += breath;
        c.Aside = 0.05f * shift;
        c.Rise -= 0.012f * Math.Abs(shift);
        c.HipTilt -= 5 * shift;
        c.HipTurn += 5 * look;
        c.BackTilt += 4.5f * shift;
        c.HeadTurn += 12 * look;
        c.LeftArmOut += 0.6f * breath;
        c.RightArmOut += 0.6f * breath;
        c.LeftArm += 6 * shift;
        c.RightArm -= 5 * shift;
    }
}
