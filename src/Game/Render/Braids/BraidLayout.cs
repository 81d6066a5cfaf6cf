/*
 * Flattens the bone trees of several braids into one array of records, with a BraidGPU for each
 * braid that tells which ranges are its own. The constructor adds braid after braid to two lists,
 * joins them with the fixed bones in front, and only then links the free bones to their parents.
 */
namespace HV;

/// <summary>The records of some braids as they stand now: the fixed bones of all of them first, then the free ones.</summary>
internal sealed class BraidLayout
{
    private readonly List<(Transform Bone, BoneGPU Record)> fixedBones = [], freeBones = [];

    public BraidLayout(IReadOnlyList<BraidRenderer> braids)
    {
        foreach (var braid in braids) Add(braid);
        List<(Transform Bone, BoneGPU Record)> all = [.. fixedBones, .. freeBones];
        Bones = [.. all.Select(static entry => entry.Record)];
        // Indices in the joined array are known only once all braids are added. Fixed bones keep
        // -1 as their parent.
        for (var i = FixedCount; i < Bones.Length; i++) Bones[i].parentIdx = all.FindIndex(entry => entry.Bone == all[i].Bone.Parent);
    }

    public List<BraidGPU> Braids { get; } = [];
    public BoneGPU[] Bones { get; }
    public int MatrixCount { get; private set; }
    public int FixedCount => fixedBones.Count;

    /// <summary>
    /// A matrix without an inverse, such as one with a scale of zero, yields the identity.
    /// </summary>
    public static Matrix4x4 Inverse(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;

    private void Add(BraidRenderer braid)
    {
        // physBoneOffset counts from the first free bone, not from the start of Bones: with 2
        // fixed bones in all, offset 3 means Bones[5].
        var record = new BraidGPU { fixedBoneOffset = fixedBones.Count, physBoneOffset = freeBones.Count };
        foreach (var (bone, depth) in BraidManager.GetHierarchyList(braid._rootBone!))
        {
            if (depth < braid.fixedHierarchyLevel) fixedBones.Add((bone, Fixed(braid, bone)));
            else freeBones.Add((bone, Free(braid, bone)));
        }
        record.fixedBoneCount = fixedBones.Count - record.fixedBoneOffset;
        record.physBoneCount = freeBones.Count - record.physBoneOffset;
        // Added last, because Fixed takes Braids.Count and MatrixCount as this braid's own index
        // and first matrix, and because the struct is copied into the list.
        Braids.Add(record);
        MatrixCount += braid._bones.Length;
    }

    private BoneGPU Fixed(BraidRenderer braid, Transform bone)
    {
        // A bone outside the mesh gives -1 here, and its matrixIdx is then stored as 0xFFFF.
        var inMesh = Array.IndexOf(braid._bones, bone);
        // from its own values: far from the origin, the parent's inverse would lose digits
        var rest = Matrix4x4.CreateScale(bone.LocalScale) * Matrix4x4.CreateFromQuaternion(bone.LocalRotation);
        rest.Translation = bone.LocalPosition;
        return new BoneGPU
        {
            bindpose = inMesh < 0 ? Matrix4x4.Identity : braid.bindposes[inMesh],
            initTransform = rest,
            initTransformInverse = Inverse(rest),
            length = -1,
            parentIdx = -1,
            braidIdx = Braids.Count,
            matrixIdx = inMesh < 0 ? -1 : MatrixCount + inMesh,
        };
    }

    private BoneGPU Free(BraidRenderer braid, Transform bone)
    {
        // The tail is the first child's position. A bone without children mirrors its parent
        // instead: at height 1 under a parent at 3, its tail lies at -1 and its length is 2. Such
        // a bone therefore needs a parent.
        var tail = bone.Owner.Children is [var child, ..] ? child.Transform.Position : 2 * bone.Position - bone.Parent!.Position;
        // Equal tails now and before let the bone start without motion.
        return Fixed(braid, bone) with { tailPosition = tail, prevTailPosition = tail, length = Vector3.Distance(bone.Position, tail) };
    }
}
