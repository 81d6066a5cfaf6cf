using System.Numerics;

namespace Football;

/// <summary>One body on the pitch and what it must remember from step to step.</summary>
internal sealed class Figure(int number)
{
    private const float EyeHeight = 1.72f;

    private static readonly int[] Trunk =
    [
        Skeleton.Body, Skeleton.Middle, Skeleton.Neck, Limb.LeftArm.Upper, Limb.RightArm.Upper, Limb.LeftLeg.Upper, Limb.RightLeg.Upper,
    ];

    private readonly Bones bones = new();
    private readonly Motion motion = new();
    private readonly Gait gait = new();
    private readonly Foresight foresight = new();
    private readonly Act act = new();
    private readonly Reach reach = new();
    private readonly Gaze gaze = new();
    private readonly Inertia inertia = new();
    private Drift shift;
    private Vector3 struck, caught;
    private float kickWeight, catchWeight, gripWeight;
    private float wider;
    private bool placed;
    private int age = number * 977;

    /// <summary>Where a ball is that he holds in his hands.</summary>
    public Vector3 Hands { get; private set; }

    /// <summary>Fills in the turns against each bone's parent and returns the root's position.</summary>
    public Vector3 Step(in BodyState told, Vector3 ball, Vector3 ballVelocity, Span<Quaternion> turns)
    {
        var state = foresight.Expect(told, ball, ballVelocity);
        var scale = state.Height / Schema.Rig.Height;
        if (!placed || state.Teleported) Reset(state, scale);
        motion.Advance(state);
        if (act.Advance(state)) Switch(ball);
        PassLegs(scale);
        gait.Advance(motion, scale, wider, KickHurry());

        var posture = new Posture();
        Bearing.Fill(ref posture, gait, motion, state, age++);
        reach.Advance(act, posture, motion, Meet(state, ball, ballVelocity), scale);
        act.Track?.Apply(ref posture, act.Time, act.Mirrored);
        wider = posture.Width;
        if (!act.Met) struck = ball;
        caught = state.Contact;
        PoseBody(posture, ball, scale);
        PoseLeg(gait.Left, posture);
        PoseLeg(gait.Right, posture);
        placed = true;
        return Finish(turns);
    }

    private void Reset(in BodyState state, float scale)
    {
        placed = false;
        motion.Reset(state);
        gait.Reset(motion, scale);
        inertia.Reset();
        shift.Reset(Vector3.Zero);
        reach.Reset();
    }

    private void Switch(Vector3 ball)
    {
        if (act.Track?.Meets == Meeting.Foot && !act.Continues) act.Mirrored = KicksWithLeft(ball);
        inertia.Switch(Skeleton.Body, BodyPoser.BoneCount - Skeleton.Body);
        shift.Switch();
        reach.Begin(act);

        // What foot and hands reached for is part of the posture from which they now go on.
        kickWeight = catchWeight = gripWeight = 0;
    }

    /// <summary>In a run the foot that comes next takes the ball, unless the ball lies far to one side.</summary>
    private bool KicksWithLeft(Vector3 ball)
    {
        var toBall = new Vector2(ball.X, ball.Y) - motion.Position;
        var right = Motion.RightOf(Motion.Ahead(motion.Facing));
        var aside = toBall.X * right.X + toBall.Y * right.Y;
        if (motion.Speed < 1 || Math.Abs(aside) > 0.28f) return act.Mirrored;
        return gait.LeftSwings(act.ToContact);
    }

    /// <summary>Legs go from walking to an action and back.</summary>
    private void PassLegs(float scale)
    {
        foreach (var foot in (ReadOnlySpan<Foot>)[gait.Left, gait.Right])
        {
            var taken = act.Frees(foot.Left) || reach.Airborne;
            if (taken == foot.Taken) continue;
            if (!taken) gait.Return(foot, bones.Turn(foot.Leg.Upper + 2), scale);
            else
            {
                foot.Take();
                inertia.Switch(foot.Leg.Upper, 3);
            }
        }
    }

    private float KickHurry() =>
        act.Track?.Meets == Meeting.Foot && !act.Met ? gait.Hurry(act.Mirrored, act.ToContact) : 1;

    /// <summary>Where the ball will be at the contact. Keepers go where it was seen to come; others meet it in its flight.</summary>
    private Vector3 Meet(in BodyState state, Vector3 ball, Vector3 ballVelocity)
    {
        if (act.Track?.Meets == Meeting.Hands) return state.Contact;
        var time = Math.Max(act.ToContact, 0);
        var place = ball + ballVelocity * time;
        if (ball.Z > 0.3f) place.Z -= 4.9f * time * time;
        return place;
    }

    private void PoseBody(in Posture posture, Vector3 ball, float scale)
    {
        var wanted = new Vector3(Builder.Sway(posture, motion, scale), posture.Rise * scale) + reach.Shift;
        var root = new Vector3(motion.Position, 0) + shift.Follow(wanted);
        Builder.Trunk(bones, posture, motion.Facing, root, scale, inertia);
        gaze.Advance(motion, ball - root - new Vector3(0, 0, EyeHeight * scale));
        var own = Builder.Turn(posture.HeadTurn, posture.HeadBow, posture.HeadTilt);
        var watching = Turns.Join(Turns.Back(bones.Turn(Skeleton.Middle)), gaze.Turn(motion.Facing));
        bones.Set(Skeleton.Neck, inertia.Follow(Skeleton.Neck, Turns.Join(Gaze.Limit(watching, posture.Look), own)));
        Builder.Arms(bones, posture, inertia);
        Catch(posture.Grip);
        if (act.Track is { Whole: true }) Lie();
    }

    /// <summary>The hands go to the ball around the contact, and hold it between them.</summary>
    private void Catch(float grip)
    {
        const float farthest = 0.5f, quickest = 0.12f;
        Hands = Reach.Touching(bones, Meeting.Hands);
        var wanted = act.Track?.Meets != Meeting.Hands ? 0
            : act.ToContact > 0 ? Curve.Ease(0.14f, 0, act.ToContact) : grip * Curve.Ease(-0.25f, -0.05f, act.ToContact);
        catchWeight += Math.Clamp(wanted - catchWeight, -quickest, quickest);
        gripWeight += Math.Clamp(Math.Max(grip, catchWeight) - gripWeight, -quickest, quickest);
        if (gripWeight <= 0) return;
        var way = caught - Hands;
        Hands += way * (catchWeight * Pull(way, farthest, caught, bones.Point(Skeleton.Middle, new Vector3(0, 0, 0.3f))));
        Hold(Limb.LeftArm, -1, gripWeight);
        Hold(Limb.RightArm, 1, gripWeight);
    }

    /// <summary>A palm lies on the ball's side, the wrist behind it.</summary>
    private void Hold(Limb arm, int side, float weight)
    {
        const float apart = 0.125f, behind = 0.07f;
        var chest = bones.Point(Skeleton.Middle, new Vector3(0, 0, 0.3f));
        var ahead = (Hands - chest) / Math.Max(Turns.Length(Hands - chest), 0.1f);
        var right = Turns.Apply(bones.Turn(Skeleton.Middle), Vector3.UnitX) * side;
        var hand = arm.Upper + 2;
        var wrist = bones.Joint(hand);
        arm.Reach(bones, wrist + (Hands + (right * apart - ahead * behind) * bones.Scale - wrist) * weight);
        var fingers = Turns.Apply(bones.Turn(hand), new Vector3(side, 0, 0));
        var turn = Turns.Between(fingers, fingers + (ahead - right * 0.35f - fingers) * weight);
        bones.SetWorld(hand, Turns.Unit(Turns.Join(turn, bones.Turn(hand))));
    }

    /// <summary>A fallen body rests on the ground, however low its track puts it.</summary>
    private void Lie()
    {
        var lift = 0f;
        bones.Carry(Limb.LeftLeg.Upper, Limb.LeftLeg.Upper);
        bones.Carry(Limb.RightLeg.Upper, Limb.RightLeg.Upper);
        foreach (var bone in Trunk)
            lift = Math.Max(lift, Skeleton.Thickness[bone] * bones.Scale - bones.Joint(bone).Z);
        bones.Move(new Vector3(0, 0, lift));
        Limb.LeftArm.KeepAbove(bones, 0.05f, 0.04f);
        Limb.RightArm.KeepAbove(bones, 0.05f, 0.04f);
    }

    private void PoseLeg(Foot foot, in Posture posture)
    {
        if (foot.Taken)
        {
            Builder.Leg(bones, posture, foot.Left, inertia);
            Kick(foot);
            if (act.Track is { Whole: true }) foot.Leg.KeepAbove(bones, 0.07f, 0.05f);
            else KeepSoleUp(foot);
            return;
        }

        // The knee looks the way between hips and toes, or comes back to it.
        var leg = foot.Leg;
        var knee = Turns.Yaw(motion.Hips + Motion.Wrap(foot.Yaw - motion.Hips) * 0.6f);
        bones.SetWorld(leg.Upper, placed ? Turns.Mix(bones.Turn(leg.Upper), knee, 0.15f) : knee);
        gait.Place(foot, motion, bones.Joint(leg.Upper), bones.Scale);
        leg.Reach(bones, foot.Ankle);
        if (!foot.Planted) Kick(foot);
        bones.SetWorld(leg.Upper + 2, Turns.Join(Turns.Yaw(foot.Yaw), Turns.Bow(foot.Pitch)));
    }

    /// <summary>Around the contact the instep comes to the ball.</summary>
    private void Kick(Foot foot)
    {
        const float farthest = 0.4f, quickest = 0.15f;
        if (act.Track is not { Meets: Meeting.Foot } || act.Mirrored != foot.Left) return;
        var wanted = act.Surprised ? 0 : act.ToContact > 0 ? Curve.Ease(0.12f, 0, act.ToContact) : Curve.Ease(-0.10f, 0, act.ToContact);
        kickWeight += Math.Clamp(wanted - kickWeight, -quickest, quickest);
        if (kickWeight <= 0) return;
        var ankle = bones.Joint(foot.Leg.Upper + 2);
        var instep = bones.Point(foot.Leg.Upper + 2, new Vector3(0, 0.09f, -0.045f));
        var way = struck - new Vector3(Motion.Ahead(motion.Facing) * 0.12f, 0) - instep;
        foot.Leg.Reach(bones, ankle + way * (kickWeight * Pull(way, farthest, struck, bones.Joint(foot.Leg.Upper))));
    }

    /// <summary>The part of a way that foot or hands go for a ball. Nobody reaches after one that is too far from hip or chest.</summary>
    private float Pull(Vector3 way, float farthest, Vector3 ball, Vector3 from) =>
        Math.Min(1, farthest / Math.Max(Turns.Length(way), 0.01f)) * Curve.Ease(1.35f, 1.05f, Turns.Length(ball - from) / bones.Scale);

    private void KeepSoleUp(Foot foot)
    {
        var ankle = foot.Leg.Upper + 2;
        var toe = bones.Point(ankle, new Vector3(0, Skeleton.Toe, -Skeleton.AnkleHeight)).Z;
        var heel = bones.Point(ankle, new Vector3(0, -Skeleton.Heel, -Skeleton.AnkleHeight)).Z;
        var low = Math.Min(toe, heel);
        if (low < 0) foot.Leg.Reach(bones, bones.Joint(ankle) - new Vector3(0, 0, low));
    }

    private Vector3 Finish(Span<Quaternion> turns)
    {
        turns[0] = Quaternion.Identity;
        turns[Skeleton.Body] = bones.Local(Skeleton.Body);
        inertia.Note(Skeleton.Body, Turns.Join(Turns.Yaw(-motion.Facing), turns[Skeleton.Body]));
        for (var bone = Skeleton.Middle; bone < BodyPoser.BoneCount; bone++) inertia.Note(bone, turns[bone] = bones.Local(bone));
        shift.Note(bones.Root - new Vector3(motion.Position, 0));
        gait.Left.Note(bones.Joint(gait.Left.Leg.Upper + 2), motion.Position);
        gait.Right.Note(bones.Joint(gait.Right.Leg.Upper + 2), motion.Position);
        return bones.Root;
    }
}
