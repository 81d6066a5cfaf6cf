using System.Numerics;

namespace Football;

/// <summary>A thigh and calf or an upper arm and forearm, with a hinge between them.</summary>
internal sealed class Limb
{
    private readonly bool left;
    private readonly Vector3 hinge;
    private readonly float upperLength, lowerLength;
    private readonly Quaternion straighten;

    public static readonly Limb LeftArm = new(Skeleton.LeftShoulder, new Vector3(0, 0, -1));
    public static readonly Limb RightArm = new(Skeleton.RightShoulder, new Vector3(0, 0, 1));
    public static readonly Limb LeftLeg = new(Skeleton.LeftThigh, new Vector3(-1, 0, 0));
    public static readonly Limb RightLeg = new(Skeleton.RightThigh, new Vector3(-1, 0, 0));

    private Limb(int upper, Vector3 hinge)
    {
        Upper = upper;
        this.hinge = hinge;
        left = Skeleton.Offset[upper].X < 0;
        upperLength = Calc.Length(UpperBone);
        lowerLength = Calc.Length(LowerBone);
        straighten = Turns.Between(LowerBone, UpperBone);
    }

    /// <summary>The bone at hip or shoulder; the next two are the limb's other bones.</summary>
    public int Upper { get; }

    public float Length => upperLength + lowerLength;

    private Vector3 UpperBone => Skeleton.Offset[Upper + 1];
    private Vector3 LowerBone => Skeleton.Offset[Upper + 2];

    /// <summary>The farthest place on the way to a target that leaves the hinge softly bent.</summary>
    public Vector3 Within(Vector3 root, Vector3 target, float scale)
    {
        const float free = 0.965f, more = 0.024f;
        var way = target - root;
        var distance = Calc.Length(way) / (Length * scale);
        if (distance <= free) return target;
        return root + way * ((free + more * (1 - Maths.Exp((free - distance) / more))) / distance);
    }

    /// <summary>
    /// Bends the hinge so far that ankle or wrist reaches the target, or points there when it is too far.
    /// The plane in which the limb bends stays as near as can be to the one it has. Foot or hand keeps its turn.
    /// </summary>
    public void Reach(Bones bones, Vector3 target)
    {
        var way = target - bones.Joint(Upper);
        var distance = Math.Clamp(Calc.Length(way) / bones.Scale, 0.25f * Length, 0.999f * Length);
        var cos = (distance * distance - upperLength * upperLength - lowerLength * lowerLength) / (2 * upperLength * lowerLength);
        var sinHalf = MathF.Sqrt(Math.Max(0, (1 - cos) / 2));
        var bend = new Quaternion(hinge.X * sinHalf, hinge.Y * sinHalf, hinge.Z * sinHalf, MathF.Sqrt(Math.Max(0, (1 + cos) / 2)));
        var upper = bones.Turn(Upper);
        var lower = Turns.Join(upper, Turns.Join(bend, straighten));
        var aim = Turns.Between(Turns.Apply(upper, UpperBone) + Turns.Apply(lower, LowerBone), way);
        bones.SetWorld(Upper, Turns.Unit(Turns.Join(aim, upper)));
        bones.SetWorld(Upper + 1, Turns.Unit(Turns.Join(aim, lower)));
        bones.Carry(Upper + 2, Upper + 2);
    }

    /// <summary>Takes away what a turn of the lower bone has in the wrong direction of the hinge.</summary>
    public Quaternion NotBeyondStraight(in Quaternion turn)
    {
        var bent = (turn.X * hinge.X + turn.Y * hinge.Y + turn.Z * hinge.Z) * (turn.W < 0 ? -1 : 1);
        if (bent >= 0) return turn;
        var back = hinge * (bent * (turn.W < 0 ? -1 : 1));
        return Turns.Unit(new Quaternion(turn.X - back.X, turn.Y - back.Y, turn.Z - back.Z, turn.W));
    }

    /// <summary>Lifts elbow and wrist, or knee and ankle, that would be in the ground.</summary>
    public void KeepAbove(Bones bones, float joint, float end)
    {
        // A limb that stands on the ground gives way in its hinge; one that lies along it is turned up.
        var tip = bones.Joint(Upper + 2);
        var steep = Curve.Ease(0.5f, 0.8f, bones.Joint(Upper).Z / (Length * bones.Scale));
        if (tip.Z < end * bones.Scale && steep > 0) Reach(bones, tip with { Z = tip.Z + (end * bones.Scale - tip.Z) * steep });
        Lift(bones, Upper, joint * bones.Scale);
        Lift(bones, Upper + 1, end * bones.Scale);
    }

    private void Lift(Bones bones, int bone, float height)
    {
        var from = bones.Joint(bone);
        var tip = bones.Joint(bone + 1);
        if (tip.Z >= height) return;
        var way = tip - from;
        var length = Calc.Length(way);
        var down = Math.Clamp(height - from.Z, -length, length);

        // A limb that passes below the body swings out to its side instead of flipping over.
        var aside = Turns.Apply(bones.Turn(bone), Vector3.UnitX) * (left ? -1 : 1) * Math.Min(0.35f * length, 1.5f * (height - tip.Z));
        var flat = new Vector2(way.X + aside.X, way.Y + aside.Y);
        flat *= MathF.Sqrt(length * length - down * down) / Math.Max(Calc.Length(flat), 0.001f);
        var aim = Turns.Between(way, new Vector3(flat, down));
        bones.SetWorld(bone, Turns.Unit(Turns.Join(aim, bones.Turn(bone))));
        bones.Carry(bone + 1, Upper + 2);
    }
}
