/*
 * Start clones the target's object, gives the copy a shadow material and sets it up for a match.
 * The Setup methods then change where the shadow is measured and from where it is lit. They do
 * nothing before Start has made the copy, and Start ends with the match settings, so a cutscene
 * must call them afterwards.
 */
namespace HV;

/// <summary>Gives a body a shadow of its own, whose light a cutscene can turn round.</summary>
public sealed class CastPlaneShadowFixed : Component
{
    private static readonly Vector4 Opposite = new(-1, 1, -1, 1);
    private static Material[]? _shadowMaterials;

    private SkinnedRenderer? shadow;
    private Vector4[] lightDirs = [];

    public SkinnedRenderer targetRenderer { get; set; } = null!;
    public string shadowLayer { get; set; } = Layers.GamePlayer;

    static CastPlaneShadowFixed() => Loop.OnReset(static () => _shadowMaterials = null);

    /// <summary>The shadow is measured where the body is, which a cutscene moves.</summary>
    public void SetupShadowRootBoneForTimeline()
    {
        if (shadow != null) shadow.rootBone = targetRenderer.rootBone;
    }

    public void SetupShadowRootBoneForMatch()
    {
        if (shadow != null) shadow.rootBone = shadow.Owner;
    }

    public void SetupShadowDirectionForCelebration() => SetLights(Opposite);
    public void SetupShadowDirectionForMatch() => SetLights(Vector4.One);

    protected override void Start()
    {
        var info = CastPlaneShadow.GetShadowInfoFromStadium(CastPlaneShadow.StadiumName);
        lightDirs = info.lightDirs;
        _shadowMaterials ??= [.. Enumerable.Range(1, 3)
            .Select(static n => ResourcesManager.Instance.Load<Material>($"Assets/Models/player/Materials/plane_shadow_{n}.mat")!)];

        // The source may be inactive or its renderer off, so the copy is switched on explicitly.
        var copy = targetRenderer.Owner.Clone(Owner);
        copy.SetActive(true);
        (copy.Name, copy.Layer, copy.Transform.LocalPosition) = ("shadow", Layer.Of(shadowLayer), Vector3.Zero);
        shadow = copy.Get<SkinnedRenderer>()!;
        shadow.Enabled = true;
        // Chosen by the number of lights, which must be one to three: one light takes
        // plane_shadow_1. Other bodies use the same material, so this body's values go into its
        // Block.
        shadow.shared = [_shadowMaterials[lightDirs.Length - 1]];
        shadow.Block.Set("_ShadowColor", new Vector4(0, 0, 0, info.shadowAlpha));
        shadow.Block.Set("_ShadowFalloff", info.VFallOff);
        shadow.Block.Set("_ShadowHFalloff", info.HFallOff);
        SetupShadowDirectionForMatch();
        SetupShadowRootBoneForMatch();
    }

    private void SetLights(Vector4 factor)
    {
        if (shadow == null) return;
        // Starts from the stored directions, so repeated calls don't add up. Opposite makes (-x,
        // y, -z) of (x, y, z), half a turn about the vertical.
        for (var i = 0; i < lightDirs.Length; i++) shadow.Block.Set($"_LightDir{i + 1}", lightDirs[i] * factor);
    }
}
