using System.Numerics;

namespace Football;

/// <summary>The way of a swinging foot: thrown forwards from the hip in a run, low and straight to the side or backwards.</summary>
internal static class SwingPath
{
    /// <summary>
    /// The ankle's place and how far the toes point down. Home is where the foot would stand below the body,
    /// ground what the body covers while a foot stands, remaining the seconds until the foot lands.
    /// </summary>
    public static (Vector3 Ankle, float Pitch) At(
        in Pace pace, Motion motion, float progress, float remaining, Vector2 home, float ground, float hip, float scale)
    {
        var running = motion.Running;
        var (ahead, down) = Leg(pace.Thigh(progress), pace.Knee(progress));
        var low = (Skeleton.AnkleHeight + 0.04f + 0.18f * MathF.Sqrt(Math.Max(0, progress * (1 - progress)))) * scale;
        var up = low + (hip - down * scale - low) * running;
        ahead = (-0.5f + 0.9f * Curve.Ease(0, 1, progress)) * ground * (1 - running) + ahead * scale * running;

        // Near the ground the foot already aims at a fixed spot, so that it does not skid when it lands.
        var strike = pace.Strike * running;
        var pitch = pace.Foot(progress) * (0.3f + 0.7f * running);
        pitch += (strike - pitch) * Curve.Ease(0.75f, 1, progress);
        ahead += (pace.Ahead * ground + motion.Speed * remaining - ahead) * Curve.Ease(0.09f, 0.025f, remaining);
        up += (Foot.Sole(strike).Up * scale - up) * Curve.Ease(0.72f, 0.98f, progress);
        return (new Vector3(home + motion.Way * ahead, up), pitch);
    }

    /// <summary>How far the ankle is ahead of the hip joint and below it, for a thigh's angle from the vertical and a bent knee.</summary>
    private static (float Ahead, float Down) Leg(float thigh, float knee)
    {
        const float radian = Maths.Pi / 180, upper = 0.450f, lower = 0.441f;
        var (thighSin, thighCos) = Maths.SinCos(thigh * radian);
        var (calfSin, calfCos) = Maths.SinCos((thigh - knee) * radian);
        return (upper * thighSin + lower * calfSin, upper * thighCos + lower * calfCos);
    }
}
