namespace HV;

/// <summary>Draws everything below its object once more for each light, flattened on the pitch.</summary>
public sealed class CastPlaneShadow : Component
{
    internal const string ShaderName = "Hv/PlaneShadow";

    private static readonly string[] NoShadow = ["hair", "shoes", "selected", "captain", "cloth", "property", "name"];
    private static readonly string[] NoShadowExactly = ["target coin animation", "light 2", "light"];

    private static readonly ShadowInfo[] shadowInfos =
    [
        new(.375f, [new(1.8f, 1.8f, -1, 0), new(-1, 1.8f, -1.8f, 0), new(-1, 1.8f, 1.8f, 0)], 2, .1f),
        new(.753f, [Towards(109.601f)], 1, 1),
        new(.4f, [Towards(90.526f)], 2, .1f),
    ];

    private static Material[] _shadowMaterials = [];
    private static string? _stadiumName;

    static CastPlaneShadow() => Loop.OnReset(static () => (_shadowMaterials, _stadiumName) = ([], null));

    /// <summary>Those of the present stadium; none before one was set.</summary>
    public static Material[] shareMaterials => _shadowMaterials;

    /// <summary>Another stadium makes the materials anew; renderers that already have some keep them.</summary>
    public static string? StadiumName
    {
        get => _stadiumName;
        set
        {
            if (_stadiumName == value) return;
            _stadiumName = value;
            _shadowMaterials = GetShadowInfoFromStadium(value).CreateMaterials();
        }
    }

    /// <summary>The same for every stadium.</summary>
    public static ShadowInfo GetShadowInfoFromStadium(string? activeScenePath) => shadowInfos[1];

    /// <summary>Moves the plane on which shadows fall.</summary>
    public static void SetShadowY(float val)
    {
        foreach (var material in _shadowMaterials) material.Set("_ShadowY", val);
    }

    protected override void Start()
    {
        foreach (var renderer in Owner.GetAll<Renderer>())
            if (Casts(renderer.Owner.Name) && !renderer.Own.Any(static m => m.Shader.Name == ShaderName)) renderer.Own = [.. renderer.Own, .. _shadowMaterials];
    }

    private static bool Casts(string name) =>
        !NoShadowExactly.Contains(name) && !NoShadow.Any(part => name.Contains(part, StringComparison.Ordinal));

    /// <summary>Against the direction of a light that is turned by these degrees.</summary>
    internal static Vector4 Towards(float x, float y = 0, float z = 0) => new(-Vector3.Transform(Vector3.UnitZ, Turn.Euler(x, y, z)), 0);
}
