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

    /// <summary>Towards each light; length one, or zero for none.</summary>
    public Four Directions;

    public Four Colors;
    public Vector4 Ambient = new(.5f, .5f, .5f, 1);

    /// <summary>Colour and, as alpha, 1 for on.</summary>
    public Vector4 Fog;
}
