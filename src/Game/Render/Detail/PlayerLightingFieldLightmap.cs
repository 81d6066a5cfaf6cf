namespace HV;

/// <summary>While it is on, a map of the pitch dims the ambient light of figures by where they stand.</summary>
public sealed class PlayerLightingFieldLightmap : Component
{
    private const string Keyword = "PLAYER_FIELD_LIGHTMAP";

    /// <summary>Scale, then offset.</summary>
    public Vector4 _uvTransform = new(1, 1, 0, 0);

    /// <summary>The least x and z that the map covers, then the greatest.</summary>
    public Vector4 _posMinMax;

    public Texture? _lightmap;

    protected override void OnEnable()
    {
        Shader.GlobalKeyword(Keyword, on: true);
        Shader.Globals.Set("player_FieldLightMap", _lightmap);
        Shader.Global("player_FieldLightMapUVTransform", _uvTransform);
        Shader.Global("player_FieldLightMapPosMinMax", _posMinMax);
    }

    protected override void OnDisable() => Shader.GlobalKeyword(Keyword, on: false);
}
