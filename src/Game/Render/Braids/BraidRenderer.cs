namespace HV;

/// <summary>Hair that swings on a chain of bones. Where it can't, it is drawn in the shape in which it was modelled.</summary>
[Order(200)]
public sealed class BraidRenderer : Component
{
    /// <summary>The kernels reckon in metres; a figure that is larger than this was scaled to pixels.</summary>
    private const float LargestScale = 3;

    /// <summary>Bones less deep than this follow the head; the others swing.</summary>
    public int fixedHierarchyLevel = 2;

    public Transform? _rootBone;

    /// <summary>Those that move vertices, in the mesh's order.</summary>
    public Transform[] _bones = [];

    public BraidSphereCollider[] _colliders = [];

    private Matrix4x4[] _bindposes = [];

    public IReadOnlyList<Matrix4x4> bindposes => _bindposes;

    internal MeshRenderer? Hair { get; private set; }

    protected override void Awake()
    {
        Hair = Get<MeshRenderer>();
        if (Hair?.mesh == null) Rest("BraidRenderer can't find MeshFilter and MeshRenderer.");
        else if (Transform.WorldScale.X > LargestScale || Owner.GetInParents<Canvas>() != null) Rest(reason: null);
        else if (!ComputeShader.Supported) Rest("BraidRenderer is disabled because compute shader is not supported.");
        else _bindposes = Hair.mesh.BindPoses ?? [];
    }

    protected override void OnEnable() => BraidManager.Instance.RegisterBraid(this);
    protected override void OnDisable() => BraidManager.Instance.UnRegisterBraid(this);
    protected override void Update() => BraidManager.Instance.UpdateBraid(this);

    protected override void LateUpdate()
    {
        if (Hair!.IsVisible) BraidManager.Instance.SimulateFrame();
    }

    private void Rest(string? reason)
    {
        if (reason != null) Log.Warn(reason);
        _rootBone?.Owner.SetActive(false);
        Enabled = false;
    }
}
