using System.Numerics;

namespace Football;

/// <summary>Where a man looks: at the ball, as far as his neck allows and without jerks.</summary>
internal sealed class Gaze
{
    private const float Degrees = 180 / Maths.Pi, Widest = 80, MostTurn = 1.25f;

    private float turn, bow;

    /// <summary>The way to the ball is seen from his eyes.</summary>
    public void Advance(Motion motion, Vector3 toBall, bool looksUp)
    {
        var flat = Calc.Length(Calc.Flat(toBall));
        var wanted = flat < 0.3f ? 0 : Motion.Wrap(Maths.Atan2(-toBall.X, toBall.Y) * Degrees - motion.Facing);

        // A ball behind him is followed over the shoulder over which he already looks.
        if (Math.Abs(wanted) > 150 && wanted * turn < 0) wanted = -wanted;
        var down = Maths.Atan2(-toBall.Z, Math.Max(flat, 0.8f)) * Degrees;
        turn += (Math.Clamp(wanted, -Widest, Widest) - turn) * 0.08f;
        bow += (Math.Clamp(down, -40, looksUp ? 4 : 36) - bow) * 0.08f;
    }

    public Quaternion Turn(float facing) => Turns.Join(Turns.Yaw(facing + turn), Turns.Bow(bow));

    /// <summary>As much of a head's turn against the trunk as a neck can do, times a share.</summary>
    public static Quaternion Limit(in Quaternion turn, float share)
    {
        var vector = Turns.ToVector(turn) * share;
        var size = Calc.Length(vector);
        return Turns.FromVector(size > MostTurn ? vector * (MostTurn / size) : vector);
    }
}
