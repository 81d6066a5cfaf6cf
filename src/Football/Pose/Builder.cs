using System.Numerics;

namespace Football;

/// <summary>Makes bones of a posture.</summary>
internal static class Builder
{
    /// <summary>Hips, back and head over the root. Inertia smooths each turn that it is given.</summary>
    public static void Trunk(Bones bones, in Posture p, float facing, Vector3 root, float scale, Inertia? inertia = null)
    {
        bones.Begin(root, scale);
        var body = Turn(p.HipTurn, p.HipBow, p.HipTilt);
        bones.Set(Skeleton.Body, Turns.Join(Turns.Yaw(facing), inertia?.Follow(Skeleton.Body, body) ?? body));
        Put(bones, Skeleton.Middle, Turn(p.BackTurn, p.BackBow, p.BackTilt), inertia);
        Put(bones, Skeleton.Neck, Turn(p.HeadTurn, p.HeadBow, p.HeadTilt), inertia: null);
    }

    public static void Arms(Bones bones, in Posture p, Inertia? inertia = null)
    {
        var (left, right) = (Limb.LeftArm.Upper, Limb.RightArm.Upper);
        Put(bones, left, Turns.Join(Turns.Bow(-p.LeftArm), Turns.Join(Turns.Tilt(p.LeftArmOut - 90), Turns.Bow(p.LeftArmRoll))), inertia);
        Bend(bones, Limb.LeftArm, Turns.Yaw(-p.LeftElbow), inertia);
        Put(bones, left + 2, Turns.Yaw(-p.LeftWrist), inertia);
        Put(bones, right, Turns.Join(Turns.Bow(-p.RightArm), Turns.Join(Turns.Tilt(90 - p.RightArmOut), Turns.Bow(p.RightArmRoll))), inertia);
        Bend(bones, Limb.RightArm, Turns.Yaw(p.RightElbow), inertia);
        Put(bones, right + 2, Turns.Yaw(p.RightWrist), inertia);
    }

    /// <summary>A fallen body rests on the ground, however low its track puts it.</summary>
    public static void Lie(Bones bones)
    {
        bones.Carry(Limb.LeftLeg.Upper, Limb.LeftLeg.Upper);
        bones.Carry(Limb.RightLeg.Upper, Limb.RightLeg.Upper);
        var lift = 0f;
        for (var bone = 1; bone < BodyPoser.BoneCount; bone++)
            if (Skeleton.Thickness[bone] > 0) lift = Math.Max(lift, Skeleton.Thickness[bone] * bones.Scale - bones.Joint(bone).Z);
        bones.Move(new Vector3(0, 0, lift));
        Limb.LeftArm.KeepAbove(bones, 0.05f, 0.04f);
        Limb.RightArm.KeepAbove(bones, 0.05f, 0.04f);
    }

    /// <summary>A leg in the air, moved from the hip: straight ahead, or so many degrees to his left.</summary>
    public static void Leg(Bones bones, in Posture p, bool left, float across, Inertia inertia)
    {
        var thigh = (left ? Limb.LeftLeg : Limb.RightLeg).Upper;
        var (swing, aside, roll, knee, foot) = left
            ? (p.LeftLeg, p.LeftLegOut, p.LeftLegRoll, p.LeftKnee, p.LeftFoot)
            : (p.RightLeg, -p.RightLegOut, -p.RightLegRoll, p.RightKnee, p.RightFoot);
        var turn = Turns.Join(Turns.Bow(-swing), Turns.Join(Turns.Tilt(aside), Turns.Yaw(roll)));
        Put(bones, thigh, across == 0 ? turn : Turns.Join(Turns.Yaw(across), turn), inertia);
        Bend(bones, left ? Limb.LeftLeg : Limb.RightLeg, Turns.Bow(knee), inertia);
        Put(bones, thigh + 2, Turns.Bow(foot), inertia);
    }

    /// <summary>Where the root stands beside the man's place on the pitch.</summary>
    public static Vector2 Sway(in Posture p, Motion motion, float scale)
    {
        var ahead = Motion.Ahead(motion.Facing);
        return (ahead * p.Ahead + Motion.RightOf(ahead) * p.Aside) * scale;
    }

    public static Quaternion Turn(float turn, float bow, float tilt) =>
        Turns.Join(Turns.Yaw(turn), Turns.Join(Turns.Bow(bow), Turns.Tilt(tilt)));

    /// <summary>A knee or elbow that swings on from an earlier movement stops when it is straight.</summary>
    private static void Bend(Bones bones, Limb limb, in Quaternion turn, Inertia? inertia) =>
        bones.Set(limb.Upper + 1, inertia is null ? turn : limb.NotBeyondStraight(inertia.Follow(limb.Upper + 1, turn)));

    private static void Put(Bones bones, int bone, in Quaternion turn, Inertia? inertia) =>
        bones.Set(bone, inertia is null ? turn : inertia.Follow(bone, turn));
}
