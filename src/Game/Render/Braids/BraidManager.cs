using System.Runtime.InteropServices;

namespace HV;

/// <summary>Swings all braids together on the graphics card, once in each frame in which one of them is seen.</summary>
public sealed partial class BraidManager : Singleton<BraidManager>
{
    public const int BoneStructSize = 240, BraidStructSize = 304;

    private const int SolveCount = 10, COMPUTE_THREAD_COUNT_X = 16, CollisionThreads = 8;
    private const string Skinning = "GPU_SKINNING", Matrices = "_BoneMatrixTex";

    private readonly List<BraidRenderer> _braidRenderers = [];
    private readonly List<(CSKernel Kernel, int Groups)> _commandBuffer = [];
    private List<BraidGPU> _braidsCBData = [];
    private ComputeShader? _computeShader;
    private ComputeBuffer? _braidsCB, _bonesCB;
    private RenderTexture? _boneMatrixTex;
    private int _boneMatrixCount, _totalFixedBoneCount, _totalPhysBoneCount;
    private bool _isBraidCPUsDirty, _isBraidsDirty, _isDisabled;

    /// <summary>In the order of the shader's first line.</summary>
    public enum CSKernel { UpdateFixedBones, UpdatePosition, ResolveConstraints, UpdateCollision, UpdateVelocity, BulidMatrics }

    public void RegisterBraid(BraidRenderer braid)
    {
        _braidRenderers.Add(braid);
        if (_isDisabled) DisableBraidRenderer(braid);
        else _isBraidCPUsDirty = true;
    }

    public void UnRegisterBraid(BraidRenderer braid)
    {
        if (!_braidRenderers.Remove(braid)) return;
        _isBraidCPUsDirty = true;
        // its place among the matrices goes to another braid
        StopSkinning(braid);
    }

    /// <summary>Keeps the braids of a hair off the body of its player.</summary>
    public static void InitColliders(SceneObject hair, SceneObject player)
    {
        // the player himself may be hidden while he is dressed
        foreach (var braid in hair.GetAll<BraidRenderer>(inactive: false))
            braid._colliders = [.. player.Children.SelectMany(static child => child.GetAll<BraidSphereCollider>(inactive: false))];
    }

    /// <summary>Notes where the braid's head and colliders are now.</summary>
    public void UpdateBraid(BraidRenderer braid)
    {
        var index = _braidRenderers.IndexOf(braid);
        if (index < 0 || index >= _braidsCBData.Count) return;
        ref var record = ref CollectionsMarshal.AsSpan(_braidsCBData)[index];
        record.meshWorldToLocalMatrix = BraidLayout.Inverse(braid.Transform.World);
        record.boneLocalToWorldMatrix = braid._rootBone!.Parent!.World;
        record.boneWorldToLocalMatrix = BraidLayout.Inverse(record.boneLocalToWorldMatrix);
        record.colliderCount = braid._colliders.Length;
        for (var k = 0; k < braid._colliders.Length; k++) record.SetCollider(k, braid._colliders[k].Sphere);
        _isBraidsDirty = true;
    }

    /// <summary>Further calls in the same frame do nothing.</summary>
    public void SimulateFrame()
    {
        if (_isBraidCPUsDirty) UpdateComputeBufferData();
        if (_braidsCBData.Count == 0 || !_isBraidsDirty) return;
        _isBraidsDirty = false;
        UpdateMaterials();
        _braidsCB!.Set<BraidGPU>(CollectionsMarshal.AsSpan(_braidsCBData));
        _computeShader!.Set("_deltaTime", Clock.Delta);
        foreach (var (kernel, groups) in _commandBuffer) _computeShader.Dispatch((int)kernel, groups);
    }

    /// <summary>The braid is drawn in its rest shape from now on.</summary>
    public static void DisableBraidRenderer(BraidRenderer braid)
    {
        StopSkinning(braid);
        braid._rootBone?.Owner.SetActive(false);
        braid.Enabled = false;
    }

    /// <summary>No braid swings any more, nor any that comes later.</summary>
    public void DisableBraidManager()
    {
        // each takes itself off the list
        foreach (var braid in _braidRenderers.ToArray()) DisableBraidRenderer(braid);
        _isDisabled = true;
    }

    /// <summary>The root and all below it with their depths, level by level.</summary>
    public static List<(Transform Bone, int Depth)> GetHierarchyList(Transform root)
    {
        List<(Transform Bone, int Depth)> list = [(root, 0)];
        for (var i = 0; i < list.Count; i++)
            foreach (var child in list[i].Bone.Owner.Children) list.Add((child.Transform, list[i].Depth + 1));
        return list;
    }

    private static void StopSkinning(BraidRenderer braid)
    {
        foreach (var material in braid.Hair?.Own ?? [])
        {
            material.Keyword(Skinning, on: false);
            material.Set(Matrices, (Texture?)null);
        }
    }

    /// <summary>Each braid has copies of its own: hair that is seen from afar shares one material.</summary>
    private void UpdateMaterials()
    {
        var size = _boneMatrixTex!.Size;
        var offset = 0;
        foreach (var braid in _braidRenderers)
        {
            foreach (var material in braid.Hair!.Own)
            {
                material.Keyword(Skinning, on: true);
                material.Set(Matrices, _boneMatrixTex);
                material.Set("_BoneMatrixTex_TexelSize", new Vector4(1 / size.X, 1 / size.Y, size.X, size.Y));
                material.Set("_BoneMatrixOffset", offset);
            }
            offset += braid._bones.Length;
        }
    }

    /// <summary>Lays out all bones anew, since braids have come or gone.</summary>
    private void UpdateComputeBufferData()
    {
        _isBraidCPUsDirty = false;
        var layout = new BraidLayout(_braidRenderers);
        _braidsCBData = layout.Braids;
        _boneMatrixCount = layout.MatrixCount;
        _totalFixedBoneCount = layout.FixedCount;
        _totalPhysBoneCount = layout.Bones.Length - layout.FixedCount;
        ReleaseBuffers();
        if (_braidsCBData.Count == 0) return;
        MakeBuffers(layout.Bones);
        RecordCommands();
        // what they noted in this frame went into the old records
        foreach (var braid in _braidRenderers) UpdateBraid(braid);
    }

    private void ReleaseBuffers()
    {
        _bonesCB?.Release();
        _braidsCB?.Release();
        _boneMatrixTex?.Release();
        _bonesCB = _braidsCB = null;
        _boneMatrixTex = null;
    }

    private void MakeBuffers(BoneGPU[] bones)
    {
        _bonesCB = new ComputeBuffer(bones.Length, BoneStructSize);
        _bonesCB.Set<BoneGPU>(bones);
        _braidsCB = new ComputeBuffer(_braidsCBData.Count, BraidStructSize);
        // a matrix fills two by two texels
        var side = PowerOfTwo((int)MathF.Ceiling(MathF.Sqrt(_boneMatrixCount)));
        var rows = PowerOfTwo(Groups(_boneMatrixCount, side));
        _boneMatrixTex = new RenderTexture(2 * side, 2 * rows, Format.Rgba32F, depthBits: 0) { Name = "_boneMatrixTex", Smooth = false };

        // its programs are compiled for each shader object, so there is only ever one
        _computeShader ??= ComputeShader.Find("BraidCompute")!;
        _computeShader.Set("_bones", _bonesCB);
        _computeShader.Set("_braids", _braidsCB);
        _computeShader.Set("_boneMatrixTex", _boneMatrixTex);
        _computeShader.Set("_counts", [_braidsCBData.Count, bones.Length, _totalFixedBoneCount, side]);
    }

    private void RecordCommands()
    {
        var forBraids = Groups(_braidsCBData.Count, COMPUTE_THREAD_COUNT_X);
        var forBones = Groups(_totalPhysBoneCount, COMPUTE_THREAD_COUNT_X);
        _commandBuffer.Clear();
        _commandBuffer.Add((CSKernel.UpdateFixedBones, forBraids));
        _commandBuffer.Add((CSKernel.UpdatePosition, forBones));
        _commandBuffer.AddRange(Enumerable.Repeat((CSKernel.ResolveConstraints, forBones), SolveCount));
        _commandBuffer.Add((CSKernel.UpdateCollision, Groups(_totalPhysBoneCount, CollisionThreads)));
        _commandBuffer.Add((CSKernel.UpdateVelocity, forBones));
        _commandBuffer.Add((CSKernel.BulidMatrics, forBraids));
    }

    private static int Groups(int count, int each) => (count + each - 1) / each;
    private static int PowerOfTwo(int atLeast) => (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(atLeast, 1));
}
