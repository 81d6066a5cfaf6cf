namespace HV;

/// <summary>The colours of somebody's hair. Those that aren't given stay as the hair has them.</summary>
/// <param name="Cutoff">Strands thinner than this are not drawn.</param>
internal readonly record struct HairDye(Color Main, Color? Dark, Color? Shine, float Cutoff)
{
    public void Apply(Material material)
    {
        material.Set("_Color", Main);
        if (Dark is { } dark) material.Set("_DarkColor", dark);
        if (Shine is { } shine) material.Set("_SpecColor", shine);
        if (Cutoff > 0) material.Set("_AlphaCutoff", Cutoff);
    }
}
