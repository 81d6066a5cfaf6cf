using System.Runtime.CompilerServices;

namespace Platform;

/// <summary>The objects below a model as they rest. It is taken when first asked for, so models must come into being at rest.</summary>
internal sealed class Skeleton
{
    private static readonly ConditionalWeakTable<SceneObject, Skeleton> Known = [];

    private readonly SceneObject root;
    private readonly List<Bone> bones = [];
    private readonly Dictionary<string, int> byName = [];
    private readonly Dictionary<AnimationClip, ClipBinding> bindings = [];
    private readonly int hips;

    /// <param name="Before">From the model's axes into the resting parent's.</param>
    /// <param name="After">The bone's own rest in the model's axes.</param>
    private readonly record struct Bone(Transform Transform, Vector3 Place, Quaternion Before, Quaternion After);

    private Skeleton(SceneObject root)
    {
        this.root = root;
        foreach (var child in root.Children) Add(child, Quaternion.Identity);
        hips = Find(Humanoid.Name(Humanoid.Hips));
    }

    /// <summary>The same bones below a copy of the model, which may have been posed already.</summary>
    private Skeleton(SceneObject copy, Skeleton original) : this(copy)
    {
        for (var i = 0; i < bones.Count; i++)
        {
            if (original.Find(bones[i].Transform.Owner.Name) is not (>= 0 and var same)) continue;
            var rest = original.bones[same];
            bones[i] = bones[i] with { Place = rest.Place, Before = rest.Before, After = rest.After };
        }
    }

    public int Count => bones.Count;

    /// <summary>For poses that are needed only for a moment.</summary>
    public Pose Scratch => field ??= new Pose(bones.Count);

    public static Skeleton Of(SceneObject root) => Known.GetValue(root, static r => new Skeleton(r));

    public static void Copy(SceneObject from, SceneObject to)
    {
        if (Known.TryGetValue(from, out var original)) Known.AddOrUpdate(to, new Skeleton(to, original));
    }

    /// <summary>The number of the bone with this name, -1 when there is none.</summary>
    public int Find(string name) => byName.GetValueOrDefault(name, -1);

    public Transform this[int bone] => bones[bone].Transform;

    public ClipBinding Bind(AnimationClip clip)
    {
        if (!bindings.TryGetValue(clip, out var binding)) bindings[clip] = binding = new ClipBinding(clip, root, this);
        return binding;
    }

    /// <summary>Which way a bone looks whose rest looks along the model's own forward axis.</summary>
    public Vector3 Forward(int bone) =>
        Vector3.Transform(Vector3.UnitZ, bones[bone].Transform.Rotation * Quaternion.Conjugate(bones[bone].After));

    /// <summary>The rotation in the world of a bone that is turned so against a model with the world's axes.</summary>
    public Quaternion Turned(int bone, Quaternion turn) => turn * bones[bone].After;

    public void Write(Pose pose)
    {
        for (var i = 0; i < bones.Count; i++)
        {
            var bone = bones[i];
            bone.Transform.LocalRotation = bone.Before * pose.Turns[i] * bone.After;
        }
        if (hips >= 0) bones[hips].Transform.LocalPosition = bones[hips].Place + Vector3.Transform(pose.Hips, bones[hips].Before);
    }

    /// <summary>Reads what is seen now, whoever posed it.</summary>
    public void Read(Pose into)
    {
        for (var i = 0; i < bones.Count; i++)
        {
            var bone = bones[i];
            into.Turns[i] = Quaternion.Conjugate(bone.Before) * bone.Transform.LocalRotation * Quaternion.Conjugate(bone.After);
        }
        if (hips >= 0) into.Hips = Vector3.Transform(bones[hips].Transform.LocalPosition - bones[hips].Place, Quaternion.Conjugate(bones[hips].Before));
    }

    private void Add(SceneObject o, Quaternion parent)
    {
        var rest = parent * o.Transform.LocalRotation;
        // what hangs on a bone but is none keeps the place that others give it
        if (Humanoid.Has(o.Name) && byName.TryAdd(o.Name, bones.Count))
            bones.Add(new Bone(o.Transform, o.Transform.LocalPosition, Quaternion.Conjugate(parent), rest));
        foreach (var child in o.Children) Add(child, rest);
    }
}
