using System.Numerics;

namespace Football;

/// <summary>One body on the pitch and what it must remember from step to step.</summary>
internal sealed class Figure
{
    private const float EyeHeight = 1.72f;

    private readonly Manner manner;
    private readonly Gait gait;
    private readonly Bones bones = new();
    private readonly Motion motion = new();
    private readonly Foresight foresight = new();
    private readonly Leisure leisure;
    private readonly Approach approach = new();
    private readonly Aim aim = new();
    private readonly Act act = new();
    private readonly Reach reach = new();
    private readonly Gaze gaze = new();
    private readonly Grasp grasp = new();
    private readonly Instep instep = new();
    private readonly FollowThrough followThrough = new();
    private readonly Inertia inertia = new();
    private Foot kicking;
    private Drift shift;
    private float wider;
    private bool placed;
    private int age;

    public Figure(int number)
    {
        manner = new(number);
        gait = new(manner);
        leisure = new(number);
        kicking = gait.Right;
        age = number * 977;
    }

    /// <summary>Where a ball is that he holds in his hands.</summary>
    public Vector3 Hands => grasp.Ball;

    /// <summary>Where he was shown last.</summary>
    public Vector2 Place => motion.Position;

    /// <summary>Fills in the turns against each bone's parent and returns the root's position.</summary>
    public Vector3 Step(in BodyState told, Vector3 ball, Vector3 ballVelocity, Vector2 room, Span<Quaternion> turns)
    {
        if (!placed || told.Teleported)
        {
            approach.Reset();
            aim.Reset();
        }
        var state = told.Official ? told : leisure.Fill(foresight.Expect(told, ball, ballVelocity), ball, age);
        approach.Take(reach.Land(act));
        if (!told.Official) state = approach.Follow(state, ball, ballVelocity, room, ToTouch(), act.Track is { Whole: true });
        state = aim.Follow(state, motion, act.ToContact);
        var scale = state.Height / Schema.Rig.Height;
        if (!placed || state.Teleported) Reset(state, scale);
        motion.Advance(state);
        var met = act.Met;
        if (act.Advance(state)) Switch(ball);
        else if (act.Met && !met) SwingOn();
        PassLegs(scale);
        gait.Advance(motion, scale, wider, KickHurry());

        var posture = new Posture();
        Bearing.Fill(ref posture, gait, manner, motion, state, Alert(state, ball), age++);
        var meeting = Meet(state, ball, ballVelocity);
        reach.Advance(act, posture, motion, meeting, scale);
        act.Track?.Apply(ref posture, act.Time, act.Mirrored);
        followThrough.Shape(ref posture, act, Turns.Length(ballVelocity));
        wider = posture.Width;
        instep.Watch(act, meeting, motion.Velocity);
        PoseBody(posture, ball, scale);
        grasp.Apply(bones, act, state.Contact, posture.Grip);
        grasp.Throw(bones, state.Action == BodyAction.KeeperThrow, act.Mirrored);
        if (act.Track is { Whole: true }) Builder.Lie(bones);
        PoseLeg(gait.Left, posture);
        PoseLeg(gait.Right, posture);
        var root = Finish(turns);
        placed = true;
        return root;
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
        instep.Release(kicking);
        if (act.Track?.Meets == Meeting.Foot && !act.Continues) act.Mirrored = KicksWithLeft(ball);
        inertia.Switch(Skeleton.Body, BodyPoser.BoneCount - Skeleton.Body);
        shift.Switch();
        reach.Begin(act);
        grasp.Release();
        kicking = act.Mirrored ? gait.Left : gait.Right;
    }

    /// <summary>The kicking leg keeps the speed with which it met the ball.</summary>
    private void SwingOn()
    {
        if (act.Track?.Meets != Meeting.Foot || !kicking.Taken) return;
        inertia.Switch(kicking.Leg.Upper, 3);
        instep.Release(kicking);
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

    /// <summary>1 for a player who may be needed at once, 0 for one who can rest.</summary>
    private static float Alert(in BodyState state, Vector3 ball) =>
        state.Official ? 0 : Curve.Ease(32, 12, Turns.Length(new Vector2(ball.X, ball.Y) - state.Position));

    /// <summary>Seconds until his foot plays the ball; 0 if it won't.</summary>
    private float ToTouch()
    {
        const float ahead = 0.45f;
        if (act.Track?.Meets == Meeting.Foot && !act.Met) return act.ToContact;
        return foresight.Coming < ahead ? foresight.Coming : 0;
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
    }

    private void PoseLeg(Foot foot, in Posture posture)
    {
        if (foot.Taken)
        {
            Builder.Leg(bones, posture, foot.Left, foot == kicking ? aim.Across : 0, inertia);
            instep.Apply(bones, act, foot, motion.Facing);
            if (act.Track is { Whole: true }) foot.Leg.KeepAbove(bones, 0.07f, 0.05f);
            else foot.KeepSoleUp(bones);
            return;
        }

        // The knee looks the way between hips and toes, or comes back to it.
        var leg = foot.Leg;
        var knee = Turns.Yaw(motion.Hips + Motion.Wrap(foot.Yaw - motion.Hips) * 0.6f);
        bones.SetWorld(leg.Upper, placed ? Turns.Mix(bones.Turn(leg.Upper), knee, 0.15f) : knee);
        gait.Place(foot, motion, bones.Joint(leg.Upper), bones.Scale);
        leg.Reach(bones, foot.Ankle);
        instep.Apply(bones, act, foot, motion.Facing);
        bones.SetWorld(leg.Upper + 2, Turns.Join(Turns.Yaw(foot.Yaw), Turns.Bow(foot.Pitch)));
    }

    private Vector3 Finish(Span<Quaternion> turns)
    {
        turns[0] = Quaternion.Identity;
        turns[Skeleton.Body] = bones.Local(Skeleton.Body);
        inertia.Note(Skeleton.Body, Turns.Join(Turns.Yaw(-motion.Facing), turns[Skeleton.Body]));
        // Arms that lie on the ground must get out of its way at once.
        var held = act.Track is { Whole: true } ? Skeleton.LeftThigh : Skeleton.Middle;
        for (var bone = Skeleton.Middle; bone < BodyPoser.BoneCount; bone++)
        {
            var turn = bones.Local(bone);
            inertia.Note(bone, turns[bone] = placed && bone >= held ? inertia.Hold(bone, turn) : turn);
        }
        shift.Note(bones.Root - new Vector3(motion.Position, 0));
        gait.Left.Note(bones.Joint(gait.Left.Leg.Upper + 2), motion.Position);
        gait.Right.Note(bones.Joint(gait.Right.Leg.Upper + 2), motion.Position);
        return bones.Root;
    }
}
