using System.Runtime.CompilerServices;

namespace Platform;

/// <summary>Lights, ambient light and fog for what is drawn next.</summary>
public sealed class SceneLight
{
    public const int Most = 4;

    [InlineArray(Most)]
    public struct Four
    {
        private Vector4 first;
    }

    /// <summary>What the graphics side takes with each <see cref="IGpu.Begin"/>.</summary>
    public static SceneLight Now { get; } = new();

    /// <summary>Towards each light; zero for none.</summary>
    public Four Directions;

    public Four Colors;
    public Vector4 Ambient;

    /// <summary>Colour and, as alpha, 1 for on.</summary>
    public Vector4 Fog;

    /// <summary>Takes the lights of the active scene; without any it shines from above.</summary>
    internal void TakeScene()
    {
        var scene = Scenes.Active;
        Ambient = scene?.Ambient ?? new Color(.5f, .5f, .5f);
        Fog = scene is { Fog: true } ? scene.FogColor with { A = 1 } : default(Vector4);
        Clear();
        var count = 0;
        foreach (var light in Stage.Lights)
        {
            if (scene != null && light.Owner.Scene != scene) continue;
            Directions[count] = new Vector4(-light.Transform.Forward, 0);
            Colors[count] = (Vector4)light.color * light.intensity;
            if (++count == Most) break;
        }
        if (count == 0) Shine(new Vector3(.3f, .8f, -.5f), 1);
    }

    /// <summary>For 3D things among widgets: a warm light from the upper left, and a cool one from behind that draws their right edge.</summary>
    internal void TakeUi()
    {
        Ambient = new Vector4(.45f, .45f, .49f, 1);
        Fog = default;
        Clear();
        Shine(new Vector3(-.62f, .5f, -.62f), 1);
        Colors[0] = new Vector4(1.16f, 1.12f, 1.06f, 1);
        Directions[1] = new Vector4(Vector3.Normalize(new Vector3(.66f, .25f, .7f)), 0);
        Colors[1] = new Vector4(.9f, 1.25f, 1.9f, 1);
    }

    private void Shine(Vector3 towards, float strength)
    {
        Directions[0] = new Vector4(Vector3.Normalize(towards), 0);
        Colors[0] = new Vector4(strength);
    }

    private void Clear()
    {
        Directions = default;
        Colors = default;
    }
}
