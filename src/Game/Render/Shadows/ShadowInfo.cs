namespace HV;

/// <summary>How shadows on the pitch look.</summary>
/// <param name="shadowAlpha">How dark they are.</param>
/// <param name="lightDirs">Towards each light; every one casts a shadow.</param>
/// <param name="HFallOff">How fast they pale with their length on the ground.</param>
/// <param name="VFallOff">How fast they pale with the height of what casts them.</param>
public readonly record struct ShadowInfo(float shadowAlpha, Vector4[] lightDirs, float HFallOff, float VFallOff)
{
    /// <summary>One material for each light.</summary>
    public Material[] CreateMaterials()
    {
        var info = this;
        return Array.ConvertAll(lightDirs, light =>
        {
            var material = new Material(CastPlaneShadow.ShaderName);
            material.Set("_LightDir", light);
            material.Set("_ShadowColor", new Vector4(0, 0, 0, info.shadowAlpha));
            material.Set("_ShadowFalloff", info.VFallOff);
            material.Set("_ShadowHFalloff", info.HFallOff);
            return material;
        });
    }
}
