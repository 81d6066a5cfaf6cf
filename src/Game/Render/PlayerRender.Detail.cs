namespace HV;

public partial class PlayerRender
{
    private static readonly string[] Bodies = ["body_lod1", "head_lod1", "body_lod3", "body_lod1_female", "head_lod1_female", "body_lod3_female", "body_lod3_longsleeve"];

    /// <summary>Models come out of their template as they are seen from near.</summary>
    private bool isNear = true;

    /// <summary>Shows the figure made for looks from near, or the light one for play.</summary>
    public void SwitchLod(bool high)
    {
        if (high && !hasHDTexture && Get<AppearanceData>() is { supplier: { } supplier }) TeamAvatarHelper.PaintNear(this, supplier);
        isNear = high;
        foreach (var body in Bodies) Owner.Find(body)?.SetActive(IsShown(body));
        if (hairs.Alive()) hairLooks?.Show(isNear);
    }

    /// <summary>Switches off all that is seen of him.</summary>
    public void HideMesh()
    {
        foreach (var renderer in Owner.GetAll<Renderer>(inactive: false)) renderer.Owner.SetActive(false);
    }

    /// <summary>Switches a renderer together with its object.</summary>
    public static void EnableRenderer(Renderer? renderer, bool able)
    {
        if (!renderer.Alive()) return;
        renderer.Enabled = able;
        renderer.Owner.SetActive(able);
    }

    private bool IsShown(string body) =>
        !body.EndsWith("longsleeve", StringComparison.Ordinal)
        && body.EndsWith("_female", StringComparison.Ordinal) == isFemale
        && body.Contains("lod1", StringComparison.Ordinal) == isNear;
}
