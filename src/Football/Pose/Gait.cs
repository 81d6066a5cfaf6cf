using System.Numerics;

namespace Football;

/// <summary>Both feet and the cycle that moves them. The cycle follows the ground covered, so a planted foot can stay where it is.</summary>
internal sealed class Gait
{
    private const float Standing = 0.25f, FurthestSpot = 0.17f, FurthestTurn = 32, LandsAhead = 0.34f;

    private readonly Foot left = new(Limb.LeftLeg, true), right = new(Limb.RightLeg, false);
    private float phase;
    private bool resting;
    private Pace pace;
    private float rate, width;

    public Foot Left => left;
    public Foot Right => right;
    public Pace Pace => pace;

    /// <summary>0 when the left foot meets the ground, a half when the right one does.</summary>
    public float Phase => phase;

    /// <summary>How much lower the hips must be because a leg is too short for its stride.</summary>
    public float Sag { get; private set; }

    public void Reset(Motion motion, float scale)
    {
        pace = new Pace(motion.Speed);
        phase = 0.05f;
        resting = true;
        Sag = 0;
        left.Stand(Home(left, motion, scale, pace.Width), FootYaw(left, motion), scale);
        right.Stand(Home(right, motion, scale, pace.Width), FootYaw(right, motion), scale);
    }

    /// <summary>One step of the cycle, at a changed rate if a kick needs the right foot on the ground.</summary>
    public void Advance(Motion motion, float scale, float wider, float hurry)
    {
        Sag *= 0.94f;
        pace = new Pace(motion.Speed);
        width = pace.Width + wider;
        var moving = motion.Speed > Standing;
        if (resting && !Wake(moving, motion, scale)) return;

        rate = hurry * (moving ? pace.Rate * (1 + 0.6f * (1 - Running(motion))) : Math.Max(pace.Rate, 1.1f));
        var step = rate * Settling.Step;
        Move(left, phase, step, scale);
        Move(right, (phase + 0.5f) % 1, step, scale);
        phase = (phase + step) % 1;
        resting = !moving && (left.Planted || left.Taken) && (right.Planted || right.Taken);
    }

    /// <summary>Whether the left leg rather than the right one will be swinging forwards after the given time.</summary>
    public bool LeftSwings(float seconds)
    {
        var off = MissingToKick(true) - pace.Rate * seconds;
        return Math.Abs(off - MathF.Floor(off + 0.5f)) < 0.25f;
    }

    /// <summary>The factor on the cycle that brings a kicking leg to the middle of its swing at the contact.</summary>
    public float Hurry(bool withLeft, float toContact)
    {
        if (resting) return 1;
        var missing = MissingToKick(withLeft);
        var coming = pace.Rate * toContact;
        var (early, late) = (Math.Clamp(missing / coming, 0.5f, 2), Math.Clamp((missing - 1) / coming, 0.5f, 2));
        return Math.Abs(early * coming - missing) < Math.Abs(late * coming - missing + 1) ? early : late;
    }

    private float MissingToKick(bool withLeft) => (1.5f + 0.45f * pace.Stance - (withLeft ? phase : (phase + 0.5f) % 1)) % 1;

    /// <summary>An action gives a leg back, perhaps in the air.</summary>
    public void Return(Foot foot, in Quaternion turn, float scale)
    {
        if (!foot.Return(turn, scale)) phase = (pace.Stance + 0.45f * (1 - pace.Stance) + (foot.Left ? 0 : 0.5f)) % 1;
        resting = left.Planted && right.Planted;
    }

    /// <summary>Puts an ankle where it belongs under the given hip.</summary>
    public void Place(Foot foot, Motion motion, Vector3 hip, float scale)
    {
        var own = foot.Left ? phase : (phase + 0.5f) % 1;
        if (foot.Planted)
        {
            var rise = resting ? 0 : Curve.Ease(0.45f, 1.15f, own / pace.Stance) * pace.PushOff * Running(motion);
            var missing = foot.Hold(rise, hip, 0.995f * foot.Leg.Length * scale, scale);
            if (missing > 0.02f && own > 0.4f * pace.Stance || missing > 0.12f) foot.Lift();
            else Sag += missing;
            return;
        }
        var (path, pitch) = Path(foot, foot.Progress, (1 - own) / rate, motion, hip, scale);
        var step = rate * Settling.Step * (1 - foot.Progress) / Math.Max(1 - own, 0.01f);
        foot.Swing(step, path, pitch, FootYaw(foot, motion), motion.Position, scale);
    }

    /// <summary>A standing man takes a step when he moves off or when a foot is too far from where it should be.</summary>
    private bool Wake(bool moving, Motion motion, float scale)
    {
        if (left.Taken || right.Taken) return false;
        var (a, b) = (Unease(left, motion, scale), Unease(right, motion, scale));
        if (!moving && Math.Max(a, b) < 1) return false;
        var first = moving ? Behind(left, motion) > Behind(right, motion) : a > b;
        phase = (pace.Stance + (first ? 0 : 0.5f)) % 1;
        resting = false;
        return true;
    }

    private static float Behind(Foot foot, Motion motion)
    {
        var way = motion.Position - foot.Spot;
        return way.X * motion.Way.X + way.Y * motion.Way.Y;
    }

    private float Unease(Foot foot, Motion motion, float scale) => Math.Max(
        Turns.Length(foot.Spot - Home(foot, motion, scale, width)) / FurthestSpot,
        Math.Abs(Motion.Wrap(foot.Yaw - FootYaw(foot, motion))) / FurthestTurn);

    private void Move(Foot foot, float own, float step, float scale)
    {
        if (foot.Taken) return;
        if (!foot.Planted && own + step >= 1) foot.Land(scale);
        else if (foot.Planted && own + step >= pace.Stance) foot.Lift();
    }

    private static float FootYaw(Foot foot, Motion motion) => motion.Hips + (foot.Left ? 7 : -7);

    private static Vector2 Home(Foot foot, Motion motion, float scale, float width) =>
        motion.Position - motion.Lean * (0.85f * scale) + Motion.RightOf(Motion.Ahead(motion.Hips)) * ((foot.Left ? -width : width) * scale);

    private static float Forwards(Motion motion)
    {
        var hips = Motion.Ahead(motion.Hips);
        return hips.X * motion.Way.X + hips.Y * motion.Way.Y;
    }

    /// <summary>1 for long strides ahead, 0 for the short, low and quick steps of a man going sideways or backwards.</summary>
    public static float Running(Motion motion) => Curve.Ease(0.2f, 0.85f, Forwards(motion));

    private (Vector3 Ankle, float Pitch) Path(Foot foot, float u, float remaining, Motion motion, Vector3 hip, float scale)
    {
        var forwards = Forwards(motion);
        var sideways = MathF.Sqrt(Math.Max(0, 1 - forwards * forwards));
        var running = Running(motion);
        var ground = motion.Speed * pace.Stance / rate;
        var home = Home(foot, motion, scale, width + 0.28f * sideways * ground);

        var (ahead, down) = Leg(pace.Thigh(u), pace.Knee(u));
        var up = hip.Z - down * scale;
        var low = (Skeleton.AnkleHeight + 0.04f + 0.09f * MathF.Sqrt(Math.Max(0, u * (1 - u))) * 2) * scale;
        ahead = (-0.5f + 0.9f * Curve.Ease(0, 1, u)) * ground * (1 - running) + ahead * scale * running;
        up = low + (up - low) * running;

        // Near the ground the foot already aims at a fixed spot, so that it does not skid when it lands.
        var strike = pace.Strike * running;
        var pitch = pace.Foot(u) * (0.3f + 0.7f * running);
        pitch += (strike - pitch) * Curve.Ease(0.75f, 1, u);
        var landing = Curve.Ease(0.07f, 0, remaining);
        ahead += (LandsAhead * ground + motion.Speed * remaining - ahead) * landing;
        up += (Foot.Sole(strike).Up * scale - up) * Curve.Ease(0.72f, 1, u);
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
