using System.Numerics;

namespace Football;

/// <summary>A thigh and calf or an upper arm and forearm, with a hinge between them.</summary>
internal sealed class Limb
{
    private readonly int upper;
    private readonly Vector3 hinge;
    private readonly float upperLength, lowerLength;
    private readonly Quaternion straighten;

    public static readonly Limb LeftArm = new(Skeleton.LeftShoulder, new Vector3(0, 0, -1));
    public static readonly Limb RightArm = new(Skeleton.RightShoulder, new Vector3(0, 0, 1));
    public static readonly Limb LeftLeg = new(Skeleton.LeftThigh, new Vector3(-1, 0, 0));
    public static readonly Limb RightLeg = new(Skeleton.RightThigh, new Vector3(-1, 0, 0));

    private Limb(int upper, Vector3 hinge)
    {
        this.upper = upper;
        this.hinge = hinge;
        upperLength = Turns.Length(UpperBone);
        lowerLength = Turns.Length(LowerBone);
        straighten = Turns.Between(LowerBone, UpperBone);
    }

    public float Length => upperLength + lowerLength;

    private Vector3 UpperBone => Skeleton.Offset[upper + 1];
    private Vector3 LowerBone => Skeleton.Offset[upper + 2];

    public Vector3 End(Vector3 root, float scale, in Quaternion upperTurn, in Quaternion lowerTurn) =>
        root + (Turns.Apply(upperTurn, UpperBone) + Turns.Apply(lowerTurn, LowerBone)) * scale;

    public Vector3 Joint(Vector3 root, float scale, in Quaternion upperTurn) => root + Turns.Apply(upperTurn, UpperBone) * scale;

    /// <summary>
    /// Bends the hinge so far that the end reaches the target, or points there when it is too far.
    /// The plane in which the limb bends stays as near as can be to the one it has.
    /// </summary>
    public void Reach(Vector3 root, Vector3 target, float scale, ref Quaternion upperTurn, ref Quaternion lowerTurn)
    {
        var way = target - root;
        var distance = Math.Clamp(Turns.Length(way) / scale, 0.3f * Length, 0.998f * Length);
        var cos = (distance * distance - upperLength * upperLength - lowerLength * lowerLength) / (2 * upperLength * lowerLength);
        var sinHalf = MathF.Sqrt(Math.Max(0, (1 - cos) / 2));
        var bend = new Quaternion(hinge.X * sinHalf, hinge.Y * sinHalf, hinge.Z * sinHalf, MathF.Sqrt(Math.Max(0, (1 + cos) / 2)));
        lowerTurn = Turns.Join(upperTurn, Turns.Join(bend, straighten));
        var aim = Turns.Between(End(Vector3.Zero, 1, upperTurn, lowerTurn), way);
        upperTurn = Turns.Unit(Turns.Join(aim, upperTurn));
        lowerTurn = Turns.Unit(Turns.Join(aim, lowerTurn));
    }
}
