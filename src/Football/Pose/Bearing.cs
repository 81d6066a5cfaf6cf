namespace Football;

/// <summary>What trunk and arms do while the legs stand, walk or run.</summary>
internal static class Bearing
{
    private const float Degrees = 180 / Maths.Pi, Cycle = 2 * Maths.Pi;

    public static void Fill(ref Posture p, Gait gait, in Manner manner, Motion motion, in BodyState state, float alert, int age)
    {
        var pace = gait.Pace;
        var swing = Maths.Cos((gait.Phase + 0.04f) * Cycle);
        var stance = (gait.Phase - pace.Stance / 2) * Cycle;
        var ahead = Motion.Ahead(motion.Facing);
        var right = Motion.RightOf(ahead);
        var leanAhead = Calc.Dot(motion.Lean, ahead) * Degrees;
        var leanRight = Calc.Dot(motion.Lean, right) * Degrees;

        // Runners lean into their way; who backs off keeps his chest over his toes.
        var course = Calc.Dot(motion.Way, ahead);
        var forwards = Math.Max(course, -0.3f) * (pace.Lean + manner.Lean * Math.Min(pace.Lean, 5) / 5);
        var backing = Math.Max(0, -course) * Curve.Ease(0.5f, 3, motion.Speed);

        // Who brakes puts his feet ahead of him rather than his back behind him.
        leanAhead *= (leanAhead < 0 ? 0.45f : 1) * (1 - 0.5f * backing);
        backing *= 0.4f + 0.6f * alert;

        // Shuffling and backing men go low, most of all near the ball.
        var low = (1 - motion.Running) * Curve.Ease(0.8f, 3, motion.Speed) * (0.2f + 0.8f * alert * alert);
        p.Rise = -pace.Drop - pace.Bounce * Maths.Cos(2 * stance) * (1 - low) - 0.085f * low - gait.Sag;
        p.HipTurn = motion.HipTurn - pace.Twist * 0.7f * swing;
        p.HipBow = 0.5f * (forwards + leanAhead) + 6 * backing;
        p.HipTilt = 0.6f * leanRight + 0.35f * pace.Twist * Maths.Cos(stance);
        p.BackTurn = -0.8f * motion.HipTurn + pace.Twist * 1.7f * swing;
        p.BackBow = 0.6f * forwards + 0.5f * leanAhead + 3 + 7 * state.Fatigue + 9 * low + 6 * backing;
        p.BackTilt = 0.2f * leanRight - 0.35f * pace.Twist * Maths.Cos(stance);
        p.Look = 1;
        SwingArms(ref p, pace, manner, motion, swing * (0.5f + 0.5f * motion.Running));
        if (state is { Official: true, Square: true }) CarryFlag(ref p);

        // Legs in the air hang a little bent.
        (p.LeftLeg, p.LeftKnee, p.LeftFoot) = (14, 28, 20);
        (p.RightLeg, p.RightKnee, p.RightFoot) = (6, 34, 24);
        var still = 1 - Curve.Ease(0.2f, 1.2f, motion.Speed);
        if (still <= 0) return;
        Breathe(ref p, still, state.Fatigue, age);
        Rest(ref p, still * (1 - alert), age);
        Wait(ref p, still * alert, age);
    }

    /// <summary>A runner's elbows go far back and hardly pass his ribs; his hands come in towards his chest.</summary>
    private static void SwingArms(ref Posture p, in Pace legs, in Manner manner, Motion motion, float swing)
    {
        var pace = new Pace(motion.Effort);
        var bent = Curve.Ease(20, 85, pace.Elbow);
        var arms = legs.Arm * manner.Arms * swing;
        var middle = -1 - bent * 8;
        var elbow = pace.Elbow + manner.Elbow * Math.Min(pace.Elbow, 60) / 60;
        var (apart, inwards) = (9 + bent * (5 + 7 * motion.Strain), 10 + 6 * bent * motion.Running);
        (p.LeftArm, p.RightArm) = (middle - arms, middle + arms);
        (p.LeftArmOut, p.RightArmOut) = (apart + 3 * bent * swing, apart - 3 * bent * swing);
        (p.LeftArmRoll, p.RightArmRoll) = (inwards - 9 * bent * swing, inwards + 9 * bent * swing);
        (p.LeftElbow, p.RightElbow) = (elbow - legs.ElbowSwing * swing, elbow + legs.ElbowSwing * swing);
        p.LeftWrist = p.RightWrist = 10;
    }

    /// <summary>A linesman's flag points to the ground, however he runs.</summary>
    private static void CarryFlag(ref Posture p) => (p.RightArm, p.RightArmOut, p.RightArmRoll, p.RightElbow) = (0.35f * p.RightArm + 4, 12, 0, 14);

    private static void Breathe(ref Posture p, float still, float fatigue, int age)
    {
        var breath = Maths.Sin(age * (0.014f + 0.012f * fatigue)) * still * (1 + 2 * fatigue);
        p.BackBow += breath;
        p.LeftArmOut += 0.6f * breath;
        p.RightArmOut += 0.6f * breath;
    }

    /// <summary>Far from the ball a man stands on one leg for some seconds, then on the other, and looks about.</summary>
    private static void Rest(ref Posture p, float share, int age)
    {
        var shift = Math.Clamp(2.2f * Maths.Sin(age * 0.0051f), -1, 1);
        shift *= (1.5f - 0.5f * shift * shift) * share;
        var look = Maths.Sin(age * 0.0089f) * Maths.Sin(age * 0.0031f) * share;
        p.Aside = 0.06f * shift;
        p.Rise -= 0.014f * Math.Abs(shift);
        p.HipTilt -= 6 * shift;
        p.HipTurn += 5 * look + 4 * shift;
        p.BackTilt += 5.5f * shift;
        p.HeadTurn += 12 * look;
        p.LeftArm += 6 * shift;
        p.RightArm -= 5 * shift;
    }

    /// <summary>Near it he is on his toes, ready to go.</summary>
    private static void Wait(ref Posture p, float share, int age)
    {
        p.Rise -= (0.035f + 0.007f * Maths.Sin(age * 0.085f)) * share;
        p.Width += 0.045f * share;
        p.HipBow += 6 * share;
        p.BackBow += 6 * share;
        p.LeftArmOut += 6 * share;
        p.RightArmOut += 6 * share;
        p.LeftElbow += 30 * share;
        p.RightElbow += 30 * share;
    }
}
