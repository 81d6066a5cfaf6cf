/*
 * Refresh copies only local rotations from the template's joints, so the model keeps its own bone
 * lengths, then adds a ball anchor to the right hand and hands the bones to PlayerBoneHolder.
 */
using Schema;

namespace HV;

/// <summary>Gives a model the pose of a skeleton whose joints have the match engine's names.</summary>
public sealed class PlayerPoser : Component
{
    private const string Anchor = "ball_anchor";

    /// <summary>These are called the same in both.</summary>
    private static readonly string[] Unnamed = ["Bip01", "Bip01 L Clavicle", "Bip01 R Clavicle"];

    public SceneObject template = null!;

    public void Refresh()
    {
        // The first bone is left out because the model's own Transform takes its place in body, so
        // body[i] still belongs to Rig.Bones[i].
        var bones = Rig.Bones.Skip(1).ToList();
        foreach (var name in Unnamed) Node(Owner, name).LocalRotation = Node(template, name).LocalRotation;
        foreach (var bone in bones) Node(Owner, bone.Node).LocalRotation = Node(template, bone.Name).LocalRotation;

        var anchor = new SceneObject(Anchor, Owner.FindDeep("Bip01 R Hand")).Transform;
        anchor.LocalPosition = Node(template, Anchor).LocalPosition;
        anchor.LocalRotation = Node(template, Anchor).LocalRotation;

        Transform[] body = [Transform, .. bones.Select(bone => Node(Owner, bone.Node))];
        if (Get<PlayerBoneHolder>() is { } holder) holder.body = body;
        else Owner.Add(new PlayerBoneHolder { body = body });
    }

    /// <summary>
    /// The name must exist below root, as a missing joint throws here.
    /// </summary>
    private static Transform Node(SceneObject root, string name) => root.FindDeep(name)!.Transform;
}
