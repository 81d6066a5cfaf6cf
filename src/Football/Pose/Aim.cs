namespace Football;

/// <summary>Turns a man to where he kicks the ball, whichever way he runs, and swings his leg the same way.</summary>
internal sealed class Aim
{
    private const float Degrees = 180 / Maths.Pi, Early = 0.26f, Stiffness = 15, MostAcross = 42;

    private float turned, speed;

    /// <summary>How far to his left the kicking leg swings, in degrees from straight ahead.</summary>
    public float Across { get; private set; }

    public void Reset() => turned = speed = Across = 0;

    public BodyState Follow(in BodyState state, Motion motion, float toContact)
    {
        var missing = state.Kicks && toContact < Early ? Motion.Wrap((state.Target - state.Heading) * Degrees) : 0;

        // A runner can't turn his back to his way.
        var most = 100 - 35 * Curve.Ease(2, 6, motion.Speed);
        var wanted = Math.Clamp(missing, -most, most);
        speed += ((wanted - turned) * (Stiffness * Stiffness) - speed * (2 * Stiffness)) * Settling.Step;
        turned += speed * Settling.Step;
        var across = state.Kicks ? Motion.Wrap(state.Target * Degrees - 90 - motion.Hips) : 0;
        Across += (Math.Clamp(across, -MostAcross, MostAcross) - Across) * 0.15f;
        return state with { Heading = state.Heading + turned / Degrees };
    }
}
