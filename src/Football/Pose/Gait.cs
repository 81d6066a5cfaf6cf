using System.Numerics;

namespace Football;

/// <summary>Both feet and the cycles that move them. The cycles follow the ground covered, so a planted foot can stay where it is.</summary>
internal sealed class Gait(Manner manner)
{
    private const float Slowest = 0.25f, FurthestSpot = 0.14f, FurthestTurn = 32, LongestStep = 0.36f, LongestFlight = 0.12f;

    private bool resting;
    private Pace pace;
    private float rate, usual, haste, width, lower, longest, flight;

    public Foot Left { get; } = new(Limb.LeftLeg, true);
    public Foot Right { get; } = new(Limb.RightLeg, false);
    public Pace Pace => pace;

    /// <summary>The body's own cycle: 0 when the left foot meets the ground, a half when the right one does.</summary>
    public float Phase { get; private set; }

    /// <summary>How much lower the hips must be because a leg is too short for its stride.</summary>
    public float Sag { get; private set; }

    public void Reset(Motion motion, float scale)
    {
        pace = new Pace(motion.Speed);
        width = pace.Width;
        rate = usual = pace.Rate;
        haste = 1;
        Phase = 0.05f;
        resting = true;
        Sag = lower = 0;
        foreach (var foot in (ReadOnlySpan<Foot>)[Left, Right]) foot.Stand(Home(foot, motion, scale, width), YawOf(foot, motion), motion.Position, scale);
        (Left.Cycle, Right.Cycle) = (0.05f, 0.55f);
    }

    /// <summary>One step of the cycles, at a changed rate if a kick needs the other foot on the ground.</summary>
    public void Advance(Motion motion, float scale, float wider, float hurry)
    {
        Sag += Math.Clamp((lower - Sag) * 0.2f, -0.0025f, 0.007f);
        lower *= 0.86f;
        pace = new Pace(motion.Speed);
        width = pace.Width + wider;

        // Only who stands has nearly straight knees.
        longest = 0.996f - 0.006f * Curve.Ease(0.1f, 1, motion.Speed);
        var moving = motion.Speed > Slowest;
        if (resting && !Wake(moving, motion, scale)) return;

        // Nobody floats after a kick: his feet hurry to the ground.
        flight = Left.Planted || Right.Planted ? 0 : flight + Settling.Step;
        haste += ((flight > LongestFlight ? Math.Max(hurry, 1.3f) : hurry) - haste) * 0.1f;
        usual = manner.Tempo * (moving ? pace.Rate * Quickness(motion) : Math.Max(pace.Rate, 1.1f));
        rate = haste * usual;
        var step = rate * Settling.Step;

        // The feet keep half a cycle apart, and come back to it after a kick or a jump.
        var early = Left.Taken || Right.Taken ? 0 : Math.Clamp(1.5f * Half(Left.Cycle - Right.Cycle - 0.5f), -0.35f, 0.35f);
        Move(Left, step * (1 - early), scale);
        Move(Right, step * (1 + early), scale);
        var body = Left.Taken ? Right.Cycle - 0.5f : Left.Cycle;
        Phase += step + Math.Clamp(0.15f * Half(body - Phase - step), -0.5f * step, 0.5f * step);
        Phase -= MathF.Floor(Phase);
        resting = !moving && (Left.Planted || Left.Taken) && (Right.Planted || Right.Taken);
    }

    /// <summary>Whether the left leg rather than the right one will be swinging forwards after the given time.</summary>
    public bool LeftSwings(float seconds) => Math.Abs(Half(MissingToKick(Left) - pace.Rate * seconds)) < 0.25f;

    /// <summary>The factor on the cycles that brings a kicking leg to the middle of its swing at the contact.</summary>
    public float Hurry(bool withLeft, float toContact)
    {
        if (resting) return 1;
        var missing = MissingToKick(withLeft ? Left : Right);
        var coming = pace.Rate * toContact;
        var (early, late) = (Math.Clamp(missing / coming, 0.5f, 2), Math.Clamp((missing - 1) / coming, 0.5f, 2));
        return Math.Abs(early * coming - missing) < Math.Abs(late * coming - missing + 1) ? early : late;
    }

    /// <summary>An action gives a leg back, perhaps in the air.</summary>
    public void Return(Foot foot, in Quaternion turn, Motion motion, float scale)
    {
        // It joins the stride where it is: one that is ahead of a runner already comes down from there.
        var ahead = Calc.Dot(Calc.Flat(foot.Ankle) - motion.Position, motion.Way);
        var progress = 0.45f + 0.2f * Curve.Ease(-0.2f, 0.2f, ahead) * Curve.Ease(1, 2, motion.Speed);
        foot.Cycle = foot.Return(turn, progress, scale) ? 0 : pace.Stance + progress * (1 - pace.Stance);
        resting = Left.Planted && Right.Planted;
    }

    /// <summary>Puts an ankle where it belongs under the given hip.</summary>
    public void Place(Foot foot, Motion motion, Vector3 hip, float scale)
    {
        if (foot.Planted && Holds(foot, motion, hip, scale)) return;
        var ground = motion.Speed * pace.Stance / usual;
        var home = Home(foot, motion, scale, width + 0.36f * motion.Sideways * motion.Sideways * ground);

        // Nobody can land farther from his hip than his leg allows.
        var landing = home + motion.Way * (pace.Ahead * ground) - Calc.Flat(hip);
        var far = Calc.Length(landing) - LongestStep * scale;
        if (far > 0)
        {
            var back = landing * (far / (far + LongestStep * scale));
            home -= back;
            landing -= back;
        }
        var remaining = 1 - foot.Cycle;
        var (path, pitch) = SwingPath.At(pace, motion, foot.Progress, remaining / rate, home, ground, hip.Z, scale);
        if (remaining < 0.13f * rate) Lower(Calc.Length(new Vector3(landing, hip.Z - Skeleton.AnkleHeight * scale)) / scale - longest * foot.Leg.Length);
        var step = rate * Settling.Step * (1 - foot.Progress) / Math.Max(remaining, 0.01f);
        foot.Swing(step, path, pitch, YawOf(foot, motion), motion.Position, hip, scale);
    }

    /// <summary>Keeps a foot on its spot; a leg that is too short lowers the hips or, late in its stance, lifts the foot.</summary>
    private bool Holds(Foot foot, Motion motion, Vector3 hip, float scale)
    {
        var rise = resting ? 0 : Curve.Ease(0.45f + 0.2f * Curve.Ease(3, 1.5f, motion.Speed), 1.15f, foot.Cycle / pace.Stance) * pace.PushOff * motion.Running;
        var missing = foot.Hold(rise, hip, longest * foot.Leg.Length * scale, scale);
        if (missing > 0.12f || (missing > 0.002f && foot.Cycle > 0.5f * pace.Stance)) Lift(foot);
        else if (missing > 0) Lower(missing);
        return foot.Planted;
    }

    private void Lower(float missing) => lower = Math.Max(lower, Math.Min(Sag + missing, 0.16f));

    /// <summary>A standing man takes a step when he moves off or when a foot is too far from where it should be.</summary>
    private bool Wake(bool moving, Motion motion, float scale)
    {
        if (Left.Taken || Right.Taken) return false;
        var (a, b) = (Unease(Left, motion, scale), Unease(Right, motion, scale));
        if (!moving && Math.Max(a, b) < 1) return false;
        var leftFirst = moving ? Behind(Left, motion) > Behind(Right, motion) : a > b;
        var (first, second) = leftFirst ? (Left, Right) : (Right, Left);
        first.Cycle = pace.Stance;
        second.Cycle = (pace.Stance + 0.5f) % 1;
        resting = false;
        return true;
    }

    private static float Behind(Foot foot, Motion motion)
    {
        var way = motion.Position - foot.Spot;
        return Calc.Dot(way, motion.Way);
    }

    private float Unease(Foot foot, Motion motion, float scale) => Math.Max(
        Calc.Length(foot.Spot - Home(foot, motion, scale, width)) / FurthestSpot,
        Math.Abs(Motion.Wrap(foot.Yaw - YawOf(foot, motion))) / FurthestTurn);

    private void Move(Foot foot, float step, float scale)
    {
        var lands = foot.Cycle + step >= 1;
        foot.Cycle = (foot.Cycle + step) % 1;
        if (foot.Taken) return;
        if (!foot.Planted && lands) foot.Land(scale);
        else if (foot.Planted && foot.Cycle >= pace.Stance) Lift(foot);
    }

    /// <summary>A foot that leaves the ground late still gets its time to swing.</summary>
    private void Lift(Foot foot)
    {
        foot.Cycle = Math.Min(foot.Cycle, pace.Stance + 0.2f * (1 - pace.Stance));
        resting = false;
        foot.Lift();
    }

    /// <summary>Steps are short and quick backwards, more so sideways, and in a start, a stop or a turn.</summary>
    private static float Quickness(Motion motion) =>
        1 + Math.Max((1 - motion.Running) * (0.35f + 0.55f * motion.Sideways), motion.Strain * (0.15f + 0.35f * Curve.Ease(4.5f, 1.5f, motion.Speed)));

    private static float Standing(Motion motion) => Curve.Ease(1, 0.2f, motion.Speed);

    private static float YawOf(Foot foot, Motion motion) => motion.Hips + (7 + 6 * Standing(motion)) * (foot.Left ? 1 : -1);

    /// <summary>Where a foot stands under the body.</summary>
    private Vector2 Home(Foot foot, Motion motion, float scale, float width)
    {
        var ahead = Motion.Ahead(motion.Hips);
        var place = Motion.RightOf(ahead) * width - ahead * (manner.Stagger * Standing(motion));
        return motion.Position - motion.Lean * (0.5f * scale) + place * (foot.Left ? -scale : scale);
    }

    private float MissingToKick(Foot foot) => (1.5f + 0.25f * pace.Stance - foot.Cycle) % 1;

    /// <summary>A difference of cycles, between minus and plus a half.</summary>
    private static float Half(float cycles) => cycles - MathF.Floor(cycles + 0.5f);
}
