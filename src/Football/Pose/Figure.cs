using System.Numerics;

namespace Football;

/// <summary>One body on the pitch and what it must remember from step to step.</summary>
internal sealed class Figure(int number)
{
    private readonly Motion motion = new();
    private readonly Gait gait = new();
    private readonly Inertia inertia = new();
    private readonly Gaze gaze = new();
    private readonly Quaternion[] world = new Quaternion[BodyPoser.BoneCount];
    private bool placed;
    private int age = number * 977;

    /// <summary>Fills in the turns against each bone's parent and returns the root's position.</summary>
    public Vector3 Step(in BodyState state, Vector3 ball, Span<Quaternion> turns)
    {
        var scale = state.Height / Schema.Rig.Height;
        var posture = new Posture();
        if (!placed || state.Teleported) Reset(state, scale);
        motion.Advance(state);
        gait.Advance(motion, scale, gait.Pace.Width);
        Bearing.Fill(ref posture, gait, motion, state, age++);

        var root = new Vector3(motion.Position, posture.Rise * scale);
        PoseTrunk(posture, turns);
        gaze.Advance(motion, ball - root - new Vector3(0, 0, 1.7f * scale));
        PoseHead(posture, turns);
        PoseArms(posture, turns);
        var pelvis = root + Skeleton.Offset[Skeleton.Body] * scale;
        PoseLeg(gait.Left, Limb.LeftLeg, Skeleton.LeftThigh, pelvis, scale, turns);
        PoseLeg(gait.Right, Limb.RightLeg, Skeleton.RightThigh, pelvis, scale, turns);
        return root;
    }

    private void Reset(in BodyState state, float scale)
    {
        placed = true;
        motion.Reset(state);
        gait.Reset(motion, scale, new Pace(0).Width);
        for (var bone = 0; bone < BodyPoser.BoneCount; bone++) inertia.Reset(bone);
    }

    private void PoseTrunk(in Posture c, Span<Quaternion> turns)
    {
        turns[0] = Quaternion.Identity;
        var body = inertia.Follow(Skeleton.Body, Turns.Join(Turns.Yaw(c.HipTurn), Turns.Join(Turns.Bow(c.HipBow), Turns.Tilt(c.HipTilt))));
        turns[Skeleton.Body] = Turns.Join(Turns.Yaw(motion.Facing), body);
        turns[Skeleton.Middle] = inertia.Follow(Skeleton.Middle, Turns.Join(Turns.Yaw(c.BackTurn), Turns.Join(Turns.Bow(c.BackBow), Turns.Tilt(c.BackTilt))));
        world[Skeleton.Body] = turns[Skeleton.Body];
        world[Skeleton.Middle] = Turns.Join(world[Skeleton.Body], turns[Skeleton.Middle]);
    }

    private void PoseHead(in Posture c, Span<Quaternion> turns)
    {
        var own = Turns.Join(Turns.Yaw(c.HeadTurn), Turns.Join(Turns.Bow(c.HeadBow), Turns.Tilt(c.HeadTilt)));
        var watching = Turns.Join(Turns.Back(world[Skeleton.Middle]), gaze.Turn(motion.Facing));
        turns[Skeleton.Neck] = inertia.Follow(Skeleton.Neck, Turns.Join(Gaze.Limit(watching, c.Look), own));
    }

    private void PoseArms(in Posture c, Span<Quaternion> turns)
    {
        var left = Turns.Join(Turns.Bow(-c.LeftArm), Turns.Join(Turns.Tilt(c.LeftArmOut - 90), Turns.Bow(c.LeftArmRoll)));
        var right = Turns.Join(Turns.Bow(-c.RightArm), Turns.Join(Turns.Tilt(90 - c.RightArmOut), Turns.Bow(c.RightArmRoll)));
        turns[Skeleton.LeftShoulder] = inertia.Follow(Skeleton.LeftShoulder, left);
        turns[Skeleton.LeftShoulder + 1] = inertia.Follow(Skeleton.LeftShoulder + 1, Turns.Yaw(-c.LeftElbow));
        turns[Skeleton.LeftShoulder + 2] = inertia.Follow(Skeleton.LeftShoulder + 2, Turns.Yaw(-c.LeftWrist));
        turns[Skeleton.RightShoulder] = inertia.Follow(Skeleton.RightShoulder, right);
        turns[Skeleton.RightShoulder + 1] = inertia.Follow(Skeleton.RightShoulder + 1, Turns.Yaw(c.RightElbow));
        turns[Skeleton.RightShoulder + 2] = inertia.Follow(Skeleton.RightShoulder + 2, Turns.Yaw(c.RightWrist));
    }

    private void PoseLeg(Foot foot, Limb limb, int thigh, Vector3 pelvis, float scale, Span<Quaternion> turns)
    {
        var body = world[Skeleton.Body];
        var hip = pelvis + Turns.Apply(body, Skeleton.Offset[thigh]) * scale;
        gait.Place(foot, motion, hip, 0.995f * limb.Length * scale, scale, gait.Pace.Width);

        // The knee looks the way between hips and toes.
        var upper = Turns.Yaw(motion.Hips + Motion.Wrap(foot.Yaw - motion.Hips) * 0.6f);
        var lower = upper;
        limb.Reach(hip, foot.Ankle, scale, ref upper, ref lower);
        var sole = Turns.Join(Turns.Yaw(foot.Yaw), Turns.Bow(foot.Pitch));
        turns[thigh] = inertia.Show(thigh, Turns.Join(Turns.Back(body), upper));
        turns[thigh + 1] = inertia.Show(thigh + 1, Turns.Join(Turns.Back(upper), lower));
        turns[thigh + 2] = inertia.Show(thigh + 2, Turns.Join(Turns.Back(lower), sole));
    }
}
