using System.Numerics;

namespace Schema.Rules;

/// <summary>How different colours look to the eye, which sees less than their numbers tell.</summary>
public static class SeenColour
{
    /// <summary>Black and white 79, red and blue 36, red and crimson 10.</summary>
    /// <param name="a">Red, green and blue from 0 to 1.</param>
    public static float Contrast(Vector3 a, Vector3 b) => 100 * Vector3.Distance(Seen(a), Seen(b));

    /// <summary>Black 0, white 100.</summary>
    public static float Lightness(Vector3 colour) => 100 * Seen(colour).X;

    /// <summary>Lightness and two hues, in which equal steps look equal.</summary>
    private static Vector3 Seen(Vector3 colour)
    {
        float r = Light(colour.X), g = Light(colour.Y), b = Light(colour.Z);
        var l = MathF.Cbrt(.4122f * r + .5363f * g + .0514f * b);
        var m = MathF.Cbrt(.2119f * r + .6807f * g + .1074f * b);
        var s = MathF.Cbrt(.0883f * r + .2817f * g + .6300f * b);
        return new(.2105f * l + .7936f * m - .0041f * s, 1.9780f * l - 2.4286f * m + .4506f * s, .0259f * l + .7828f * m - .8087f * s);
    }

    private static float Light(float part) => MathF.Pow(part, 2.2f);
}
