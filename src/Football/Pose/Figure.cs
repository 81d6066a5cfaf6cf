using System.Numerics;

namespace Football;

/// <summary>One body on the pitch and what it must remember from step to step.</summary>
internal sealed partial class Figure
{
    private readonly Manner manner;
    private readonly Gait gait;
    private readonly Bones bones = new();
    private readonly Motion motion = new();
    private readonly Foresight foresight = new();
    private readonly Leisure leisure;
    private readonly Composure composure = new();
    private readonly Jostle jostle = new();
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
    private float wider, guard, alert;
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

    /// <summary>Where his feet and his head are, if he lies or slides on the ground.</summary>
    public (Vector2 Feet, Vector2 Head)? Lying => placed && act.Track is { Whole: true } && bones.Joint(Skeleton.Body).Z < 0.7f
        ? (Calc.Flat(gait.Left.Ankle + gait.Right.Ankle) / 2, Calc.Flat(bones.Joint(Skeleton.Neck))) : null;

    /// <summary>Fills in the turns against each bone's parent and returns the root's position.</summary>
    public Vector3 Step(in BodyState told, Vector3 ball, Vector3 ballVelocity, in Company company, Span<Quaternion> turns)
    {
        if (!placed || told.Teleported) Forget(told);
        var state = told.Official ? composure.Follow(told, ball, ballVelocity) : Intend(told, ball, ballVelocity, company.Room);
        var scale = state.Height / Schema.Rig.Height;
        if (!placed) Reset(state, scale);
        motion.Advance(state);
        Advance(state, ball);
        PassLegs(scale);
        if (!placed) Settle();
        gait.Advance(motion, scale, wider, KickHurry());

        var posture = new Posture();
        alert += (Alert(state, ball) - alert) * (placed ? 0.06f : 1);
        Bearing.Fill(ref posture, gait, manner, motion, state, alert * (1 - guard), age++);
        jostle.Shape(ref posture, motion, company.Nearest, state.Official ? 0 : 1 - composure.Calm);
        Guard(ref posture, state);
        var meeting = Meet(state, ball, ballVelocity);
        reach.Advance(act, posture, motion, meeting, scale);
        instep.Watch(act, meeting, motion.Velocity);
        act.Track?.Apply(ref posture, act.Time, act.Mirrored, act.Track.ShareAt(motion.Effort));
        followThrough.Shape(ref posture, act, Calc.Length(ballVelocity));
        wider = posture.Width;
        Pose(state, posture, ball, scale);
        var root = Finish(turns);
        placed = true;
        return root;
    }

    private void Forget(in BodyState told)
    {
        placed = false;
        act.Forget();
        composure.Reset(told);
        approach.Reset();
        aim.Reset();
    }

    /// <summary>What the simulation says, with what a footballer does of his own accord: he rests, goes to meet the ball and turns to his kick.</summary>
    private BodyState Intend(in BodyState told, Vector3 ball, Vector3 ballVelocity, Vector2 room)
    {
        var state = leisure.Fill(foresight.Expect(told, ball, ballVelocity), ball, age);
        state = composure.Follow(state, ball, ballVelocity);
        approach.Take(reach.Land(act));
        state = approach.Follow(state, ball, ballVelocity, room, ToTouch(), act.Track is { Whole: true });
        return aim.Follow(state, motion, act.ToContact);
    }

    private void Advance(in BodyState state, Vector3 ball)
    {
        var met = act.Met;
        if (act.Advance(state)) Switch(ball);
        else if (act.Met && !met) SwingOn();
    }

    private void Reset(in BodyState state, float scale)
    {
        motion.Reset(state);
        gait.Reset(motion, scale);
        reach.Reset();
    }

    /// <summary>Whatever he begins with, he does not come to it from the pose in which he was before.</summary>
    private void Settle()
    {
        inertia.Reset();
        shift.Reset(Vector3.Zero);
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
        var toBall = Calc.Flat(ball) - motion.Position;
        var right = Motion.RightOf(Motion.Ahead(motion.Facing));
        var aside = Calc.Dot(toBall, right);
        if (motion.Speed < 1 || Math.Abs(aside) > 0.28f) return act.Mirrored;
        return gait.LeftSwings(act.ToContact);
    }

    /// <summary>Legs go from walking to an action and back.</summary>
    private void PassLegs(float scale)
    {
        foreach (var foot in (ReadOnlySpan<Foot>)[gait.Left, gait.Right])
        {
            var taken = act.Frees(foot.Left, motion.Effort) || reach.Airborne;
            if (taken == foot.Taken) continue;
            if (!taken) gait.Return(foot, bones.Turn(foot.Leg.Upper + 2), motion, scale);
            else
            {
                foot.Take();
                inertia.Switch(foot.Leg.Upper, 3);
            }
        }
    }

    /// <summary>A keeper sinks into his stance as danger grows, and leaves it to run.</summary>
    private void Guard(ref Posture posture, in BodyState state)
    {
        guard = act.Track is null ? guard + (state.Guard * Curve.Ease(5, 2, motion.Speed) - guard) * 0.07f : 0;
        if (guard > 0.001f && Tracks.Of(BodyAction.KeeperSet) is { } set) set.Apply(ref posture, set.End, false, guard);
    }

    /// <summary>1 for a player who may be needed at once, 0 for one who can rest.</summary>
    private static float Alert(in BodyState state, Vector3 ball) =>
        state.Official || state.Waits ? 0 : Curve.Ease(20, 5, Calc.Length(Calc.Flat(ball) - state.Position));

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
        return Foresight.After(ball, ballVelocity, Math.Max(act.ToContact, 0));
    }
}
