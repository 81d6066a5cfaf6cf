namespace HV;

// Turns models that were made with skinned hair and marker balls into those that the game uses.
public partial class BraidManager
{
    private const string NeverSwings = "hair_long_permed_female";

    /// <summary>The balls that mark colliders become colliders.</summary>
    public static void GeneratePlayer(SceneObject player)
    {
        if (player.Name.StartsWith("BraidCollider", StringComparison.Ordinal))
        {
            player.Get<MeshRenderer>()?.Destroy();
            player.AddComponentNotExist<BraidSphereCollider>();
        }
        foreach (var child in player.Children) GeneratePlayer(child);
    }

    /// <summary>Each skinned child becomes a plain mesh with a chain of its own.</summary>
    public static void CreateHair(SceneObject hair)
    {
        foreach (var child in hair.Children)
        {
            if (child.Get<SkinnedRenderer>() is not { rootBone: { } root } skinned) continue;
            var chain = root.Clone(child);
            var plain = child.Add<MeshRenderer>();
            plain.mesh = skinned.mesh;
            plain.shared = skinned.shared;
            if (child.Name != NeverSwings)
            {
                Transform[] bones = [.. skinned.bones.Select(bone => child.FindDeep(bone.Name)!.Transform)];
                child.Add(new BraidRenderer { _rootBone = chain.Transform, _bones = bones });
            }
            skinned.Destroy();
        }
    }
}
