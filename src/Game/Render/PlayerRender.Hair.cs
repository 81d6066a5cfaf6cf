namespace HV;

public partial class PlayerRender
{
    private const string HairTextures = "Assets/Models/player2021/Textures/hair/", Bald = "hair_bald";

    /// <summary>These share one picture.</summary>
    private static readonly string[] Tails = ["hair_balls", "hair_horsetail", "hair_ball_high_female", "hair_horsetail_high"];

    private HairLooks? hairLooks;

    /// <summary>Holds one hair for each style.</summary>
    public SceneObject? hairProto { get; set; }

    public MeshRenderer? hairs { get; set; }

    public void ChangeHair(string name, Color? color, Color? color2, Color? colorSpec, bool useatlas)
    {
        checkHair(name);
        if (!hairs.Alive()) return;
        var able = hairs.Owner.Name.Contains(name, StringComparison.Ordinal);
        EnableRenderer(hairs, able);
        if (color is not { } main || !able) return;
        var texture = TexturePool.Instance.LoadTexture2D(HairPicture(name)!);
        if (texture == null) Log.Warn($"Missing texture {name}.png");
        hairLooks = new HairLooks(hairs, new HairDye(main, color2, colorSpec, PlayerRenderers.CutoffOf(name)), texture, useatlas);
        hairLooks.Show(isNear);
    }

    /// <summary>The picture of a style; null for a bald head.</summary>
    internal static string? HairPicture(string? name) =>
        name is null or "" or Bald ? null : HairTextures + (Tails.Contains(name) ? "hair_horsetail.tga" : name + ".png");

    public void ShowHairs(bool show)
    {
        if (hairs.Alive()) hairs.Owner.SetActive(show);
    }

    public void ChangeHairsRenderQueue(int offset, int baseValue)
    {
        if (!hairs.Alive()) return;
        foreach (var material in hairs.Get<BraidRenderer>() == null ? hairs.shared : hairs.Own) material.Queue = baseValue + offset;
    }

    /// <summary>Puts fresh hair of a style on the head; for a bald man the old one stays, to be hidden.</summary>
    private void checkHair(string name)
    {
        if (name == Bald || hairProto == null) return;
        if (hairs.Alive())
        {
            hairs.Owner.SetActive(false);
            hairs.Owner.Destroy();
        }
        (hairs, hairLooks) = (null, null);
        // hair_horsetail is also the beginning of hair_horsetail_high
        var style = hairProto.Find(name) ?? hairProto.Children.FirstOrDefault(hair => hair.Name.Contains(name, StringComparison.Ordinal));
        if (style == null || Get<PlayerBoneHolder>()?.body[(int)PlayerBoneHolder.BoneName.neck].Owner.Find("Bip01 Head") is not { } head) return;
        var hair = style.Clone(head);
        hair.Layer = Owner.Layer;
        if (name == HairLooks.Enlarged) hair.Transform.LocalScale = new Vector3(1.2f);
        hairs = hair.Get<MeshRenderer>();
        BraidManager.InitColliders(hair, Owner);
    }
}
