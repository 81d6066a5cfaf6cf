using System.Numerics;

namespace ContentBuilder.World.Kits;

public readonly record struct Rgb(int R, int G, int B)
{
    public bool IsLight => R * 30 + G * 59 + B * 11 >= 12800;

    /// <summary>As the eye sees it: black 0, white 100.</summary>
    public float Lightness => 100 * Seen.X;

    /// <summary>How different two colours look: black and white 79, red and blue 36, red and crimson 10.</summary>
    public float Contrast(Rgb o) => 100 * Vector3.Distance(Seen, o.Seen);

    /// <summary>As the tables hold it.</summary>
    public override string ToString() => $"{R},{G},{B}";

    /// <summary>Lightness and two hues, in which equal steps look equal.</summary>
    private Vector3 Seen
    {
        get
        {
            float r = Light(R), g = Light(G), b = Light(B);
            var l = MathF.Cbrt(.4122f * r + .5363f * g + .0514f * b);
            var m = MathF.Cbrt(.2119f * r + .6807f * g + .1074f * b);
            var s = MathF.Cbrt(.0883f * r + .2817f * g + .6300f * b);
            return new(.2105f * l + .7936f * m - .0041f * s, 1.9780f * l - 2.4286f * m + .4506f * s, .0259f * l + .7828f * m - .8087f * s);
        }
    }

    private static float Light(int part) => MathF.Pow(part / 255f, 2.2f);
}
