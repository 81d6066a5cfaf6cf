namespace HV;

/// <summary>While it is on, figures take their ambient light from here and not from the scene.</summary>
public sealed class PlayerLightingAmbientColor : Component
{
    private const string Keyword = "PLAYER_AMBIENT_COLOR";

    /// <summary>The shaders double it.</summary>
    public Color _PlayerAmbient = new(.212f, .227f, .259f);

    protected override void OnEnable()
    {
        Shader.GlobalKeyword(Keyword, on: true);
        Shader.Global("player_AmbientColor", _PlayerAmbient);
    }

    protected override void OnDisable() => Shader.GlobalKeyword(Keyword, on: false);
}
