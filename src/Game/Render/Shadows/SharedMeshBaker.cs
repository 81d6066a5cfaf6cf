/*
 * Awake looks up the mesh of its tag in SharedMesh, or makes, registers and bakes it. Since all
 * with that tag hold the same Mesh object, one Bake by the supplier changes what each of them
 * shows. The source, tag and role must be set before Awake.
 */
namespace HV;

/// <summary>Shows a pose that many share: one of them bakes it, the others take it by its tag while they are seen.</summary>
public sealed class SharedMeshBaker : Component
{
    private MeshRenderer _meshRenderer = null!;
    private Mesh _mesh = null!;

    static SharedMeshBaker() => Loop.OnReset(SharedMesh.Clear);

    public static Dictionary<string, Mesh> SharedMesh { get; } = [];

    public SkinnedRenderer bakeSource { get; set; } = null!;
    public string sharedTag { get; set; } = "";
    public Material[] material { get; set; } = [];
    public bool isSupplier { get; set; }

    public string SharedTag
    {
        get => sharedTag;
        set
        {
            sharedTag = value;
            // An unknown tag leaves the old mesh. One that is no supplier shows the new mesh from
            // its next OnVisible on.
            if (SharedMesh.TryGetValue(value, out var mesh)) _mesh = mesh;
        }
    }

    public void Bake()
    {
        if (isSupplier) bakeSource.Bake(_mesh);
    }

    public void SetMaterialProperty(PropertyBlock block) => _meshRenderer.Block = block;

    protected override void Awake()
    {
        _meshRenderer = Owner.AddComponentNotExist<MeshRenderer>();
        // The source only lends its pose; the baked mesh is drawn in its place.
        bakeSource.Owner.SetActive(false);
        _mesh = SharedMesh.GetValueOrDefault(sharedTag) ?? MakeMesh();
        if (isSupplier) _meshRenderer.mesh = _mesh;
    }

    protected override void OnEnable() => _meshRenderer.shared = material;

    protected override void OnInvisible()
    {
        if (!isSupplier) _meshRenderer.mesh = null;
    }

    protected override void OnVisible()
    {
        if (!isSupplier) _meshRenderer.mesh = _mesh;
    }

    private Mesh MakeMesh()
    {
        var mesh = new Mesh();
        // Without a tag nobody else can supply the mesh, so it becomes its own supplier.
        if (sharedTag.Length > 0) SharedMesh[sharedTag] = mesh;
        else isSupplier = true;
        bakeSource.Bake(mesh);
        return mesh;
    }
}
