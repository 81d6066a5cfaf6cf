namespace ContentBuilder.People;

/// <summary>The bones that carry a player's meshes, in the order of their weights.</summary>
public enum Bone
{
    Pelvis, Spine, Neck, Head,
    LeftArm, LeftForearm, LeftHand,
    RightArm, RightForearm, RightHand,
    LeftThigh, LeftCalf, LeftFoot,
    RightThigh, RightCalf, RightFoot,
}
