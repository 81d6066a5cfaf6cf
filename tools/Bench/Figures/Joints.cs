using System.Numerics;
using Football;

namespace Bench.Figures;

/// <summary>Where all bones of one man are, worked out from what a frame says of him; engine axes.</summary>
internal sealed class Joints
{
    public readonly Vector3[] Places = new Vector3[BodyPoser.BoneCount];
    private readonly Quaternion[] turns = new Quaternion[BodyPoser.BoneCount];
    private float scale;

    public void Set(Vector3 root, ReadOnlySpan<Quaternion> local, float height)
    {
        scale = height / Schema.Rig.Height;
        (Places[0], turns[0]) = (root, local[0]);
        for (var bone = 1; bone < BodyPoser.BoneCount; bone++)
        {
            var parent = Skeleton.Parent[bone];
            Places[bone] = Point(parent, Skeleton.Offset[bone]);
            turns[bone] = turns[parent] * local[bone];
        }
    }

    public Vector3 Point(int bone, Vector3 offset) => Places[bone] + Vector3.Transform(offset * scale, turns[bone]);

    public Vector3 Toe(int ankle) => Point(ankle, new(0, Skeleton.Toe, -Skeleton.AnkleHeight));

    public Vector3 Heel(int ankle) => Point(ankle, new(0, -Skeleton.Heel, -Skeleton.AnkleHeight));
}
