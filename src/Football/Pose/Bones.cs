using System.Numerics;

namespace Football;

/// <summary>The bones of one man while his pose is being built: how each is turned from rest, and where its joint is.</summary>
internal sealed class Bones
{
    private readonly Quaternion[] turns = new Quaternion[BodyPoser.BoneCount];
    private readonly Vector3[] joints = new Vector3[BodyPoser.BoneCount];

    public float Scale { get; private set; }

    public Vector3 Root => joints[0];

    public void Begin(Vector3 root, float scale)
    {
        Scale = scale;
        joints[0] = root;
        turns[0] = Quaternion.Identity;
    }

    public Quaternion Turn(int bone) => turns[bone];

    public Vector3 Joint(int bone) => joints[bone];

    public Vector3 Point(int bone, Vector3 offset) => joints[bone] + Turns.Apply(turns[bone], offset) * Scale;

    /// <summary>The turn against the parent, as frames carry it.</summary>
    public Quaternion Local(int bone) => Turns.Join(Turns.Back(turns[Skeleton.Parent[bone]]), turns[bone]);

    public void Set(int bone, in Quaternion local) => SetWorld(bone, Turns.Join(turns[Skeleton.Parent[bone]], local));

    public void SetWorld(int bone, in Quaternion turn)
    {
        turns[bone] = turn;
        joints[bone] = Point(Skeleton.Parent[bone], Skeleton.Offset[bone]);
    }

    /// <summary>After a bone was turned: its children keep their own turns and follow to their new places.</summary>
    public void Carry(int from, int to)
    {
        for (var bone = from; bone <= to; bone++) joints[bone] = Point(Skeleton.Parent[bone], Skeleton.Offset[bone]);
    }

    public void Move(Vector3 way)
    {
        for (var bone = 0; bone < joints.Length; bone++) joints[bone] += way;
    }
}
