namespace HV;

/// <summary>How weather and time of day act on the whole scene while it is loaded.</summary>
public sealed class StadiumLight : Component
{
    /// <summary>Players throw their shadows away from it; none for floodlights from all sides.</summary>
    public Light? sun;

    /// <summary>The opening of the roof through which the sun comes in: half its length and width, its rounding and its height; 0 high without sun.</summary>
    public Vector4 opening;

    /// <summary>Dims or tints the stands, so that the pitch shines out of them at night.</summary>
    public Color stands = Color.White;

    /// <summary>How wet the pitch is, from 0 to 1.</summary>
    public float wet;

    protected override void OnEnable()
    {
        Shader.Global("_Roof", opening);
        Shader.Global("_Wet", wet);
        Shader.GlobalKeyword("WET", wet > 0);
        Shader.Global("_StandLight", stands);
        Shader.Global("_LightDir1", sun is null ? Vector4.Zero : new Vector4(-sun.Transform.Forward, 0));
    }

    protected override void OnDisable()
    {
        Shader.Global("_Roof", Vector4.Zero);
        Shader.GlobalKeyword("WET", false);
        Shader.Global("_StandLight", Color.White);
        Shader.Global("_LightDir1", Vector4.Zero);
    }
}
