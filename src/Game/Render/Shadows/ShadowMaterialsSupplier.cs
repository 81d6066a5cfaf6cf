namespace HV;

/// <summary>Gives baked bodies the materials of their shadows.</summary>
public abstract class ShadowMaterialsSupplier : Component
{
    public abstract Material[] ShareMaterials { get; }

    public static Material[] CreateMaterial(ShadowInfo preset) => preset.CreateMaterials();
}
