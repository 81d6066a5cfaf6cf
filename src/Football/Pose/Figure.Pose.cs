using System.Numerics;

namespace Football;

/// <summary>Makes the bones of the posture he is in.</summary>
internal sealed partial class Figure
{
    private const float EyeHeight = 1.72f;

    private void Pose(in BodyState state, in Posture posture, Vector3 ball, float scale)
    {
        PoseBody(posture, state.Sight ?? ball, scale, LooksUp(state));
        grasp.Apply(bones, act, state.Contact, posture.Grip);
        grasp.Throw(bones, state.Action == BodyAction.KeeperThrow, act.Mirrored);
        if (act.Track is { Whole: true }) Builder.Lie(bones);
        PoseLeg(gait.Left, posture);
        PoseLeg(gait.Right, posture);
    }

    /// <summary>Who carries the ball or stands over it looks up now and then to see where it can go, but not before he has it under control.</summary>
    private bool LooksUp(in BodyState state) => state is { Kicks: false, Action: not (BodyAction.Trap or BodyAction.Chest or BodyAction.Header) }
        && (state.HasBall ? age % 130 < 55 : state.Waits && motion.Speed < 0.3f && age % 340 < 240);

    private void PoseBody(in Posture posture, Vector3 sight, float scale, bool looksUp)
    {
        var wanted = new Vector3(Builder.Sway(posture, motion, scale), posture.Rise * scale) + reach.Shift;
        var root = new Vector3(motion.Position, 0) + shift.Follow(wanted);
        Builder.Trunk(bones, posture, motion.Facing, root, scale, inertia);
        gaze.Advance(motion, sight - root - new Vector3(0, 0, EyeHeight * scale), looksUp);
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
            else foot.KeepSoleUp(bones, 0.025f * Curve.Ease(0.5f, 2.5f, motion.Speed));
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
