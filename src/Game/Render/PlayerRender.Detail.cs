namespace HV;

public partial class PlayerRender
{
    private static readonly string[] Bodies =
        ["body_lod1", "head_lod1", "body_lod3", "body_lod1_female", "head_lod1_female", "body_lod3_female", "body_lod3_longsleeve"];

    private readonly List<SceneObject> hiddenParts = [];

    /// <summary>Models come out of their template as they are seen from near.</summary>
    private bool isNear = true, wantsNear;

    /// <summary>He shows his near model, or will as soon as it is painted.</summary>
    public bool WantsNear => wantsNear;

    /// <summary>False after <see cref="HideMesh"/>.</summary>
    public bool IsSeen
    {
        get
        {
            foreach (var body in Bodies)
                if (Owner.Find(body) is { ActiveSelf: true }) return true;
            return false;
        }
    }

    /// <summary>Bodies cast shadows, marks on the grass don't; and nobody is seen from afar before he is painted.</summary>
    protected override void Awake()
    {
        foreach (var body in bodyRenders) body.Enabled = false;
        foreach (var body in Bodies.Select(Owner.Find))
        {
            body?.AddComponentNotExist<CastPlaneShadow>();
            body?.Get<Renderer>()?.Closed = true;
        }
    }

    /// <summary>Shows the figure made for looks from near, as soon as it is painted, or the light one for play.</summary>
    public void SwitchLod(bool high)
    {
        wantsNear = high;
        if (!high && Loop.Gpu.Info.Software) PaintQueue.ForgoNear(this);
        if (!high || !PaintNear()) ShowDetail(high);
    }

    /// <summary>Has him painted for looks from near, whether or not he is shown so already.</summary>
    /// <returns>False when nothing is left to paint.</returns>
    internal bool PaintNear()
    {
        // what he wears from near may still be an old kit
        if (PaintQueue.Hurry(this)) return true;
        if (hasHDTexture || Get<AppearanceData>() is not { supplier: { } supplier }) return false;
        PaintQueue.Add(new PaintJob(this, supplier, null, near: true));
        return true;
    }

    /// <summary>Switches off all that is seen of him.</summary>
    public void HideMesh()
    {
        foreach (var renderer in Owner.GetAll<Renderer>(inactive: false))
        {
            renderer.Owner.SetActive(false);
            hiddenParts.Add(renderer.Owner);
        }
    }

    /// <summary>Switches on again what <see cref="HideMesh"/> has switched off.</summary>
    public void ShowMesh()
    {
        foreach (var part in hiddenParts)
            if (part.Alive()) part.SetActive(true);
        hiddenParts.Clear();
    }

    /// <summary>Switches a renderer together with its object.</summary>
    public static void EnableRenderer(Renderer? renderer, bool able)
    {
        if (!renderer.Alive()) return;
        renderer.Enabled = able;
        renderer.Owner.SetActive(able);
    }

    private void ShowDetail(bool near)
    {
        isNear = near;
        foreach (var body in Bodies) Owner.Find(body)?.SetActive(IsShown(body));
        if (hairs.Alive()) hairLooks?.Show(isNear);
        if (!near || !Loop.Gpu.Info.Software) return;
        // a processor that draws takes his shadow from the far model
        var far = Near("body_lod3");
        Near("body_lod1")?.Rough = far;
        Near("head_lod1")?.Rough = far;
    }

    private bool IsShown(string body) =>
        !body.EndsWith("longsleeve", StringComparison.Ordinal)
        && body.EndsWith("_female", StringComparison.Ordinal) == isFemale
        && body.Contains("lod1", StringComparison.Ordinal) == isNear;
}
