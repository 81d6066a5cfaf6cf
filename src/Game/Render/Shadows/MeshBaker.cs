/*
 * Bakes the source's pose into a mesh of its own in every frame and draws it; bakeSource must be
 * set before Awake, which already bakes once.
 */
namespace HV;

/// <summary>Draws another body's pose with the materials of shadows.</summary>
public sealed class MeshBaker : Component
{
    private readonly Mesh _mesh = new();
    private MeshRenderer _meshRenderer = null!;

    public SkinnedRenderer bakeSource { get; set; } = null!;
    public ShadowMaterialsSupplier? materialsSupplier { get; set; }

    protected override void Awake()
    {
        _meshRenderer = Owner.AddComponentNotExist<MeshRenderer>();
        _meshRenderer.mesh = _mesh;
        bakeSource.Bake(_mesh);
    }

    /// <summary>
    /// Chosen at each enabling, so materials of a later stadium arrive only with the next one.
    /// </summary>
    protected override void OnEnable() => _meshRenderer.shared = materialsSupplier?.ShareMaterials ?? CastPlaneShadow.shareMaterials;
    protected override void Update() => bakeSource.Bake(_mesh);
}
