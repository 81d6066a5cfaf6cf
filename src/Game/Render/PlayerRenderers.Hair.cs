namespace HV;

public partial class PlayerRenderers
{
    /// <summary>Beards that are meshes, not paint.</summary>
    public static readonly string[] HasMeshBeards = ["Beard21", "Beard22", "beard_christmas"];

    public Renderer? hairs { get; set; }
    public Renderer? beards { get; set; }
    public SceneObject? hairProto { get; set; }
    public SceneObject? beardProto { get; set; }
    public Transform? _boneHead { get; set; }

    /// <summary>Puts on the hair of this name; true when there is some now.</summary>
    public bool checkHair(string MeshName)
    {
        if (MeshName == "hair_bald" || hairProto == null || Wears(hairs, MeshName)) return false;
        Remove(hairs);
        hairs = Wear(hairProto, MeshName);
        return hairs != null;
    }

    public bool CheckBeard(string MeshName)
    {
        if (!HasMeshBeards.Contains(MeshName) || beardProto == null || Wears(beards, MeshName)) return false;
        Remove(beards);
        beards = Wear(beardProto, MeshName);
        return beards != null;
    }

    public void DestroyHair()
    {
        Remove(hairs);
        hairs = null;
    }

    private static bool Wears(Renderer? worn, string name) => worn.Alive() && worn.Owner.Name == name;

    private Renderer? Wear(SceneObject styles, string name)
    {
        if (styles.Children.FirstOrDefault(style => style.Name.Contains(name, StringComparison.Ordinal))?.Clone(_boneHead?.Owner) is not { } worn) return null;
        if (AllRenders is [.., var last]) worn.Layer = last.Owner.Layer;
        if (worn.Get<Renderer>() is not { } renderer) return null;
        AllRenders = [.. AllRenders, renderer];
        return renderer;
    }

    private void Remove(Renderer? worn)
    {
        if (!worn.Alive()) return;
        AllRenders = [.. AllRenders.Where(other => other != worn)];
        worn.Owner.SetActive(false);
        worn.Owner.Destroy();
    }
}
