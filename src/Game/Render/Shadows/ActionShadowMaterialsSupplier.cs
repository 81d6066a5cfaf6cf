/*
 * Makes the shadow material for one slanting light at the first request and shares it among all
 * suppliers of this type; a reset of the loop drops it, so the next request makes it anew.
 */
namespace HV;

/// <summary>Shadows of scenes that are lit from the side.</summary>
public sealed class ActionShadowMaterialsSupplier : ShadowMaterialsSupplier
{
    private const int Queue = 2002;

    private static Material[]? shareMaterials;

    static ActionShadowMaterialsSupplier() => Loop.OnReset(static () => shareMaterials = null);

    public override Material[] ShareMaterials => shareMaterials ??= Make();

    private static Material[] Make()
    {
        var materials = CreateMaterial(new ShadowInfo(.753f, [CastPlaneShadow.Towards(113.272f, -49.99399f, -54.89499f)], 1, 1));
        foreach (var material in materials) material.Queue = Queue;
        return materials;
    }
}
