using System.Numerics;
using Schema;

namespace Football;

/// <summary>The rig in engine axes: each bone's place at rest as seen from its parent.</summary>
internal static class Skeleton
{
    public const int Body = 1, Middle = 2, Neck = 3;
    public const int LeftShoulder = 4, RightShoulder = 7, LeftThigh = 10, RightThigh = 13;

    /// <summary>From the ankle: its height above the sole, the point on which the foot rolls off, the heel.</summary>
    public const float AnkleHeight = 0.095f, Toe = 0.165f, Heel = 0.05f;

    public static readonly Vector3[] Offset = [.. Rig.Bones.Select(b => ToEngine(b.Rest - (b.Parent < 0 ? Vector3.Zero : Rig.Bones[b.Parent].Rest)))];
    public static readonly int[] Parent = [.. Rig.Bones.Select(b => b.Parent)];

    /// <summary>How near to the ground the joints of the trunk may come when the man lies on it; limbs give way.</summary>
    public static readonly float[] Thickness = [0, 0.12f, 0.12f, 0.09f, 0.08f, 0, 0, 0.08f, 0, 0, 0.09f, 0, 0, 0.09f, 0, 0];

    private static Vector3 ToEngine(Vector3 scene) => new(scene.X, scene.Z, scene.Y);
}
