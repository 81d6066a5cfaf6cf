using System.Numerics;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>Which colours can be read on which.</summary>
internal static class Ink
{
    public static readonly Vector3 White = new(.97f, .97f, .98f), Dark = Geometry.Colours.Rgb(0x0A1223);

    /// <summary>From 1, the same brightness, to 21, black and white.</summary>
    public static float Contrast(Vector3 a, Vector3 b)
    {
        var (x, y) = (Light(a) + .05f, Light(b) + .05f);
        return MathF.Max(x, y) / MathF.Min(x, y);
    }

    public static float Light(Vector3 c) => .2126f * Linear(c.X) + .7152f * Linear(c.Y) + .0722f * Linear(c.Z);

    /// <summary>The first colour that stands out well enough from all grounds, else the one that does best.</summary>
    public static Vector3 On(ReadOnlySpan<Vector3> grounds, float enough, params ReadOnlySpan<Vector3> wishes)
    {
        var (best, most) = (White, 0f);
        foreach (var colour in (ReadOnlySpan<Vector3>)[.. wishes, White, Dark])
        {
            var least = float.MaxValue;
            foreach (var ground in grounds) least = MathF.Min(least, Contrast(ground, colour));
            if (least >= enough) return colour;
            if (least > most) (best, most) = (colour, least);
        }
        return best;
    }

    private static float Linear(float v) => v <= .04045f ? v / 12.92f : MathF.Pow((v + .055f) / 1.055f, 2.4f);
}
