using System.Numerics;

namespace Football;

/// <summary>Moves the whole body out of its way so that head or hands meet the ball where it will be.</summary>
internal sealed class Reach
{
    private const float Gravity = 9.81f, FastestLeap = 5, FastestDive = 11;

    /// <summary>The seconds it takes to get the whole body out of its way.</summary>
    private const float Notice = 0.2f;

    private readonly Bones plan = new();
    private Vector3 way;
    private float began, rising, due;
    private bool late;

    public Vector3 Shift { get; private set; }

    public bool Airborne => Shift.Z > 0.05f;

    public void Reset()
    {
        Shift = way = Vector3.Zero;
        rising = 0;
    }

    public void Begin(Act act)
    {
        if (act.Continues) return;
        began = due = act.ToContact;
        way = Vector3.Zero;
        late = false;
    }

    /// <summary>After the contact he doesn't float back: his place is where his leap has taken him.</summary>
    public Vector2 Land(Act act)
    {
        var place = Calc.Flat(Shift);
        if (!act.Met || place == Vector2.Zero) return Vector2.Zero;
        way = way with { X = 0, Y = 0 };
        Shift = Shift with { X = 0, Y = 0 };
        return place;
    }

    /// <summary>The posture is that of the moment without the action; the ball is where it will be at the contact.</summary>
    public void Advance(Act act, Posture posture, Motion motion, Vector3 ball, float scale)
    {
        var before = Shift.Z;
        // Who has jumped can't wait for a ball that has gone another way.
        late = Shift.Z > 0 && (late || act.ToContact > due + 0.05f);
        due = act.ToContact;
        if (act.Track is { Reach: > 0 } track && !late) Follow(act, track, posture, motion, ball, scale);
        else Drop();
        rising = (Shift.Z - before) / Settling.Step;
    }

    /// <summary>Whoever is in the air comes down by his weight, whatever he does next.</summary>
    private void Drop()
    {
        way = Vector3.Zero;
        var fall = Math.Min(rising, 0) - Gravity * Settling.Step;
        Shift = new Vector3(Shift.X * 0.95f, Shift.Y * 0.95f, Math.Max(0, Shift.Z + fall * Settling.Step));
    }

    private void Follow(Act act, Track track, Posture posture, Motion motion, Vector3 ball, float scale)
    {
        if (!act.Met)
        {
            track.Apply(ref posture, track.Contact, act.Mirrored);
            var root = new Vector3(motion.Position + motion.Velocity * act.ToContact + Builder.Sway(posture, motion, scale), posture.Rise * scale);
            Builder.Trunk(plan, posture, motion.Facing, root, scale);
            Builder.Arms(plan, posture);
            way += (Limit(ball - Touching(plan, track.Meets), track) * Curve.Ease(0, Notice, began) - way) * 0.3f;
        }

        // A ball that comes sooner than he thought does not tear him away.
        var step = Path(act.ToContact) - Shift;
        var most = (track.Whole ? FastestDive : FastestLeap) * Settling.Step;
        Shift += step * (most / Math.Max(Calc.Length(step), most));
    }

    /// <summary>The point of the body that meets the ball's middle.</summary>
    public static Vector3 Touching(Bones bones, Meeting meets) => meets == Meeting.Head
        ? bones.Point(Skeleton.Neck, new Vector3(0, 0.2f, 0.24f))
        : (bones.Point(Limb.LeftArm.Upper + 2, new Vector3(-0.09f, 0, 0)) + bones.Point(Limb.RightArm.Upper + 2, new Vector3(0.09f, 0, 0))) / 2;

    /// <summary>The part of a way that foot or hands go for a ball. Nobody reaches for one that is too far from his hip or chest.</summary>
    public static Vector3 Pull(Vector3 way, float farthest, Vector3 fromBody, float scale) =>
        way * (Math.Min(1, farthest / Math.Max(Calc.Length(way), 0.01f)) * Curve.Ease(1.35f, 1.05f, Calc.Length(fromBody) / scale));

    private static Vector3 Limit(Vector3 way, Track track)
    {
        var flat = Calc.Length(Calc.Flat(way));
        var part = flat > track.Reach ? track.Reach / flat : 1;
        return new Vector3(way.X * part, way.Y * part, Math.Clamp(way.Z, track.Whole ? -0.2f : -0.1f, track.Leap));
    }

    /// <summary>Nobody hangs in the air: he leaves the ground just in time for the height he needs.</summary>
    private float Risen(float toContact)
    {
        var flight = Math.Min(MathF.Sqrt(2 / Gravity * Math.Max(way.Z, 0.05f)), Math.Max(began, Settling.Step));
        var remaining = Math.Min(toContact / flight, 1);
        return 1 - remaining * remaining;
    }

    /// <summary>Up like a thrown stone, highest at the contact, and down again.</summary>
    private Vector3 Path(float toContact)
    {
        if (toContact > 0)
        {
            var remaining = Math.Clamp(toContact / Math.Max(began, Settling.Step), 0, 1);
            return new Vector3(way.X, way.Y, 0) * Curve.Ease(1, 0, remaining) + new Vector3(0, 0, way.Z * Risen(toContact));
        }
        var height = way.Z > 0 ? Math.Max(0, way.Z - Gravity / 2 * toContact * toContact) : way.Z * Curve.Ease(-0.35f, 0, toContact);
        return new Vector3(way.X, way.Y, height);
    }
}
