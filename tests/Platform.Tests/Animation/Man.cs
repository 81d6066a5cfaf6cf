/*
 * Builds a skeleton from the rig's node table and simple body clips to play on it. Clips have
 * three frames of two bones each, and Turns lists both bones of one frame before the next, so the
 * given turn is the second bone's in the middle frame. Way covers speed * length: 0, 2.5 and 5 for
 * speed 5 and length 1.
 */
using Schema;

namespace Platform.Tests.Animation;

/// <summary>A model with the shared skeleton, made at rest.</summary>
internal static class Man
{
    public static SceneObject Make(params AnimationClip[] clips)
    {
        var man = new SceneObject("man");
        foreach (var node in Rig.Nodes)
        {
            // Looks among the bones made so far, so a parent must come before its children in
            // Rig.Nodes.
            var parent = node.Parent == "" ? man : man.FindDeep(node.Parent)!;
            var bone = new SceneObject(node.Name, parent);
            bone.Transform.Position = node.Rest;
            bone.Transform.Rotation = Rig.RestTurn(node.Name);
        }
        man.Add<Animator>().clips = clips;
        return man;
    }

    /// <summary>Moves one bone away and back, going straight on.</summary>
    public static AnimationClip Clip(string name, string bone, Quaternion turn, float speed = 0, float length = 1, bool loop = true) => new()
    {
        Name = name,
        Length = length,
        Loop = loop,
        Body = new BodyMotion
        {
            Bones = ["Bip01 Pelvis", bone],
            Turns = [Quaternion.Identity, Quaternion.Identity, Quaternion.Identity, turn, Quaternion.Identity, Quaternion.Identity],
            Hips = [Vector3.Zero, new(0, -.2f, 0), Vector3.Zero],
            Way = [Vector3.Zero, new(0, 0, speed * length / 2), new(0, 0, speed * length)],
            Facing = [Quaternion.Identity, Quaternion.Identity, Quaternion.Identity],
        },
    };

    public static Vector3 Place(this SceneObject man, string bone) => man.FindDeep(bone)!.Transform.Position;
}
