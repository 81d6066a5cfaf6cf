using System.Numerics;

namespace Football;

/// <summary>Moves the whole body out of its way so that head or hands meet the ball where it will be.</summary>
internal sealed class Reach
{
    private const float Gravity = 9.81f;

    private readonly Bones plan = new();
    private Vector3 way;
    private float began;

    public Vector3 Shift { get; private set; }

    public bool Airborne => Shift.Z > 0.05f;

    public void Reset() => Shift = way = Vector3.Zero;

    public void Begin(Act act) => began = act.ToContact;

    /// <summary>The posture is that of the moment without the action; the ball is where it will be at the contact.</summary>
    public void Advance(Act act, Posture posture, Motion motion, Vector3 ball, float scale)
    {
        if (act.Track is not { Reach: > 0 } track)
        {
            way = Vector3.Zero;
            Shift = Vector3.Zero;
            return;
        }
        if (act.ToContact > 0)
        {
            track.Apply(ref posture, track.Contact, act.Mirrored);
            var root = new Vector3(motion.Position + motion.Velocity * act.ToContact + Builder.Sway(posture, motion, scale), posture.Rise * scale);
            Builder.Trunk(plan, posture, motion.Facing, root, scale);
            Builder.Arms(plan, posture);
            way = Limit(ball - Touching(plan, track.Meets), track);
        }
        Shift = Path(act.ToContact);
    }

    /// <summary>The point of the body that meets the ball's middle.</summary>
    public static Vector3 Touching(Bones bones, Meeting meets) => meets == Meeting.Head
        ? bones.Point(Skeleton.Neck, new Vector3(0, 0.21f, 0.22f))
        : (bones.Point(Limb.LeftArm.Upper + 2, new Vector3(-0.09f, 0, 0)) + bones.Point(Limb.RightArm.Upper + 2, new Vector3(0.09f, 0, 0))) / 2;

    private static Vector3 Limit(Vector3 way, Track track)
    {
        var flat = MathF.Sqrt(way.X * way.X + way.Y * way.Y);
        var part = flat > track.Reach ? track.Reach / flat : 1;
        return new Vector3(way.X * part, way.Y * part, Math.Clamp(way.Z, track.Whole ? -0.35f : -0.1f, track.Leap));
    }

    /// <summary>Up like a thrown stone, highest at the contact, and down again.</summary>
    private Vector3 Path(float toContact)
    {
        if (toContact > 0)
        {
            var left = Math.Clamp(toContact / Math.Max(began, Settling.Step), 0, 1);
            return new Vector3(way.X, way.Y, 0) * Curve.Ease(1, 0, left) + new Vector3(0, 0, way.Z * (1 - left * left));
        }
        var height = way.Z > 0 ? Math.Max(0, way.Z - Gravity / 2 * toContact * toContact) : way.Z * Curve.Ease(-0.35f, 0, toContact);
        return new Vector3(way.X, way.Y, 0) * Curve.Ease(-1.1f, -0.2f, toContact) + new Vector3(0, 0, height);
    }
}
