namespace HV;

/// <summary>A model's renderers sorted into the parts of a figure.</summary>
public sealed partial class PlayerRenderers : Component
{
    public bool female { get; set; }
    public Renderer[] skins { get; set; } = [];
    public Renderer[] heads { get; set; } = [];
    public Renderer[] shoes { get; set; } = [];
    public Renderer[] uniforms { get; set; } = [];
    public Renderer[] gloves { get; set; } = [];
    public Renderer[] hands { get; set; } = [];
    public Renderer? glasses { get; set; }
    public Renderer? mask { get; set; }
    public Renderer? goggles { get; set; }
    public Renderer? glassesXmas { get; set; }
    public Renderer? sunglasses { get; set; }
    public Renderer[] vests { get; set; } = [];
    public Renderer? captainFlag { get; set; }
    public Renderer? refereeFlag { get; set; }
    public Renderer? refereeFlagClosed { get; set; }
    public Renderer[] christmasParts { get; set; } = [];
    public SkinnedRenderer? head_lod0 { get; set; }
    public SkinnedRenderer? head_lod3 { get; set; }
    public SkinnedRenderer? head_lod03 { get; set; }
    public SkinnedRenderer? female_head_lod0 { get; set; }
    public SkinnedRenderer? female_head_lod3 { get; set; }
    public Renderer[] AllRenders { get; set; } = [];

    /// <summary>Sorts all renderers below, switched off or not, by their names.</summary>
    public bool Init()
    {
        AllRenders = [.. Owner.GetAll<Renderer>()];
        foreach (var head in AllRenders.Where(static r => r.Owner.Name == "player_female_head1")) head.Owner.Name = "player_female_head_lod0";
        var parts = AllRenders.ToLookup(static r => PartOf(r.Owner.Name));
        (skins, heads, shoes, uniforms, gloves) = ([.. parts["skin"]], [.. parts["head"]], [.. parts["shoe"]], [.. parts["uniform"]], [.. parts["glove"]]);
        (vests, christmasParts) = ([.. parts["Substitute"]], [.. parts["christmas"]]);
        hands = [.. AllRenders.Where(static r => r.Owner.Name.Contains("hand", StringComparison.Ordinal))];
        glasses = parts["glasses"].LastOrDefault();
        glassesXmas = parts["glasses_christmas"].LastOrDefault();
        sunglasses = parts["sunglasses"].LastOrDefault();
        (mask, goggles, captainFlag) = (parts["face_mask"].LastOrDefault(), parts["goggles"].LastOrDefault(), parts["captain"].LastOrDefault());
        (refereeFlag, refereeFlagClosed) = (parts["flag_stick"].LastOrDefault(), parts["flag_stick_closed"].LastOrDefault());
        FindHeads();
        refereeFlag?.Owner.SetActive(false);
        refereeFlagClosed?.Owner.SetActive(false);
        _boneHead = Owner.FindDeep("Bip01 Head")?.Transform;
        return false;
    }

    /// <summary>The first rule that fits a name decides.</summary>
    private static string PartOf(string name)
    {
        if (name == "glasses_christmas") return name;
        if (name == "female_referee") return "uniform";
        foreach (var part in (string[])["christmas", "skin", "head", "shoe", "uniform", "glove"])
            if (name.Contains(part, StringComparison.Ordinal)) return part;
        if (name == "glasses") return name;
        return name.Contains("Substitute", StringComparison.Ordinal) ? "Substitute" : name.Contains("captain", StringComparison.Ordinal) ? "captain" : name;
    }

    private void FindHeads()
    {
        head_lod0 = Head("player_head_lod0") ?? head_lod0;
        head_lod3 = Head("player_head_lod3") ?? head_lod3;
        head_lod03 = Head("player_head_lod03") ?? head_lod03;
        female_head_lod0 = Head("player_female_head_lod0") ?? female_head_lod0;
        female_head_lod3 = Head("player_female_head_lod3") ?? female_head_lod0;
    }

    private SkinnedRenderer? Head(string name) => Owner.FindDeep(name)?.Get<SkinnedRenderer>();
}
