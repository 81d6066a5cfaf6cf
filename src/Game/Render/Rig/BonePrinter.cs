using Schema;

namespace HV;

/// <summary>For developers: marks every bone of a model, and logs how far each one that the engine turns lies from the one above it, height last.</summary>
public sealed class BonePrinter : Component
{
    /// <summary>Makes the ball a tenth of a metre wide.</summary>
    private const float MarkScale = .1f / .22f;

    protected override void Start()
    {
        Mark(Owner);
        foreach (var bone in Rig.Bones.Skip(1))
        {
            var way = PlaceOf(bone.Node) - PlaceOf(bone.Parent == 0 ? "Bip01" : Rig.Bones[bone.Parent].Node);
            Log.Info($"node {bone.Name} pos x:({way.X}) y: ({way.Z}) z: ({way.Y})");
        }
    }

    private Vector3 PlaceOf(string node) => Owner.FindDeep(node)!.Transform.Position;

    private static void Mark(SceneObject node)
    {
        if (!node.Active) return;
        foreach (var child in node.Children) Mark(child);
        var mark = new SceneObject("Sphere", node).Add<MeshRenderer>();
        (mark.mesh, mark.shared) = (Assets.Load<Mesh>("Assets/Models/ball/ball.mesh"), [Assets.Load<Material>("Assets/Models/ball/ball.mat")!]);
        mark.Transform.LocalScale = new Vector3(MarkScale);
    }
}
