namespace HV;

/// <summary>A model's renderers sorted into the parts of a figure.</summary>
public sealed partial class PlayerRenderers : Component
{
    /// <summary>Beards that are meshes, not paint.</summary>
    public static readonly string[] HasMeshBeards = ["Beard21", "Beard22", "beard_christmas"];

    public bool female { get; set; }
}
