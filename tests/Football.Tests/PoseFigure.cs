using System.Numerics;
using System.Runtime.InteropServices;
using Google.FlatBuffers;
using Schema;

namespace Football.Tests;

/// <summary>A player model posed from frame values the way the game does it, in scene axes.</summary>
internal sealed class PoseFigure
{
    public readonly Vector3[] Joints = new Vector3[BodyPoser.BoneCount];
    public readonly Quaternion[] Turns = new Quaternion[BodyPoser.BoneCount];

    /// <summary>The turns as the frame carries them.</summary>
    public readonly Quaternion[] Frame;

    private readonly float scale;

    public PoseFigure(Vector3 position, ReadOnlySpan<Quaternion> frame, float height)
    {
        Frame = frame.ToArray();
        scale = height / Rig.Height;
        var nodes = new Dictionary<string, (Quaternion World, Quaternion Asleep, Vector3 Place)>
        {
            [""] = (Quaternion.Identity, Quaternion.Identity, new Vector3(position.X, position.Z, position.Y)),
        };
        (Joints[0], Turns[0]) = (nodes[""].Place, Quaternion.Identity);
        foreach (var node in Rig.Nodes)
        {
            var (parentWorld, parentRest, parentPlace) = nodes[node.Parent];
            var rest = Rig.RestTurn(node.Name);
            var bone = Rig.Bones.ToList().FindIndex(b => b.Node == node.Name);
            var local = Quaternion.Inverse(parentRest) * (bone < 0 ? Quaternion.Identity : ToScene(frame[bone])) * rest;
            var restPlace = Rig.Nodes.FirstOrDefault(n => n.Name == node.Parent)?.Rest ?? Vector3.Zero;
            var world = parentWorld * local;
            var offset = Vector3.Transform(node.Rest - restPlace, Quaternion.Inverse(parentRest)) * scale;
            var place = parentPlace + Vector3.Transform(offset, parentWorld);
            nodes[node.Name] = (world, rest, place);
            if (bone >= 0) (Joints[bone], Turns[bone]) = (place, world * Quaternion.Inverse(rest));
        }
    }

    /// <summary>A man as a frame of his match shows him.</summary>
    public static PoseFigure Of(Match match, Man man, ReadOnlySpan<byte> payload)
    {
        var frame = FrameDetail.GetRootAsFrameDetail(new ByteBuffer(payload.ToArray()));
        var place = match.Men.Take(man.Index).Count(m => !m.Off);
        var root = MemoryMarshal.Cast<float, Vector3>(frame.GetPlayerPosBytes())[place];
        var turns = MemoryMarshal.Cast<float, Quaternion>(frame.GetPlayerRotationBytes()).Slice(place * BodyPoser.BoneCount, BodyPoser.BoneCount);
        return new(root, turns, man.Profile.Height);
    }

    /// <summary>A point of a bone, given in the resting model as seen from the joint.</summary>
    public Vector3 Point(int bone, Vector3 offset) => Joints[bone] + Vector3.Transform(offset * scale, Turns[bone]);

    /// <summary>How far a limb's end lies in front of its upper bone's line: calves are behind thighs, forearms before upper arms.</summary>
    public float Bend(int upper) => Vector3.Dot(Joints[upper + 2] - Joints[upper + 1], Vector3.Transform(Vector3.UnitZ, Turns[upper]));

    private static Quaternion ToScene(Quaternion engine) => new(-engine.X, -engine.Z, -engine.Y, engine.W);
}
