using System.Numerics;
using Schema.Rules;

namespace ContentBuilder.World.Kits;

public readonly record struct Rgb(int R, int G, int B)
{
    public bool IsLight => R * 30 + G * 59 + B * 11 >= 12800;

    /// <summary>As the eye sees it: black 0, white 100.</summary>
    public float Lightness => SeenColour.Lightness(Parts);

    /// <summary>As numbers from 0 to 1.</summary>
    public Vector3 Parts => new Vector3(R, G, B) / 255;

    /// <summary>How different two colours look: black and white 79, red and blue 36, red and crimson 10.</summary>
    public float Contrast(Rgb o) => SeenColour.Contrast(Parts, o.Parts);

    /// <summary>As the tables hold it.</summary>
    public override string ToString() => $"{R},{G},{B}";
}
