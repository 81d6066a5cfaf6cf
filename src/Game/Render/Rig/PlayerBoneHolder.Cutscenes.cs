namespace Common;

public partial class PlayerBoneHolder
{
    private static readonly Quaternion HalfTurn = new(0, 1, 0, 0);

    /// <summary>The whole man takes over the direction of his pelvis, as the clips of cutscenes expect.</summary>
    /// <param name="reviseRotationY">Adds half a turn, which the pelvis of those clips takes back.</param>
    public void TransferBodyRotationToPlayer(bool reviseRotationY)
    {
        var pelvis = body[(int)BoneName.body];
        var above = pelvis.Parent?.LocalRotation ?? Quaternion.Identity;
        var turned = body[0].LocalRotation * above * pelvis.LocalRotation * Quaternion.Inverse(above);
        body[0].LocalRotation = reviseRotationY ? turned * HalfTurn : turned;
        pelvis.LocalRotation = Quaternion.Identity;
    }

    public List<(Vector3 Position, Quaternion Rotation)> CloneBoneTransform(bool reviseRotationY) => CloneBoneTransform(Transform, reviseRotationY);

    /// <summary>The present pose: the man's place in the world, then each node of the skeleton against its parent.</summary>
    public static List<(Vector3 Position, Quaternion Rotation)> CloneBoneTransform(Transform root, bool reviseRotationY)
    {
        var pose = new List<(Vector3, Quaternion)> { (root.Position, reviseRotationY ? Quaternion.Inverse(HalfTurn) * root.Rotation : root.Rotation) };
        if (root.Owner.Find("Bip01") is { } skeleton) Collect(skeleton, pose);
        return pose;
    }

    private static void Collect(SceneObject node, List<(Vector3, Quaternion)> into)
    {
        if (!node.Active) return;
        var isHair = node.Name.StartsWith("hair_", StringComparison.Ordinal) || node.Name.StartsWith("card_", StringComparison.Ordinal);
        if (!isHair) into.Add((node.Transform.LocalPosition, node.Transform.LocalRotation));
        foreach (var child in node.Children) Collect(child, into);
    }
}
