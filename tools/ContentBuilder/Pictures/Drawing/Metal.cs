using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>A metal whose brightness runs round a middle, as on a polished ring.</summary>
internal sealed record Metal(int Bright, int Plain, int Deep)
{
    public static readonly Metal Gold = new(0xFFF3BE, 0xF2B632, 0x9A6212),
        Silver = new(0xFFFFFF, 0xB9C4D6, 0x67738A),
        Bronze = new(0xFFDDBD, 0xC07C46, 0x71401D);

    public Func<float, float, Vector4> Round(Vector2 middle) => (x, y) =>
    {
        var angle = MathF.Atan2(y - middle.Y, x - middle.X);
        // two lights, the upper left one stronger
        var light = MathF.Max(Ramp.Bell(Turn(angle, -2.3f) * 1.5f), .75f * Ramp.Bell(Turn(angle, .75f) * 1.9f));
        return Colours.Opaque(Shade(light));
    };

    /// <param name="light">From 0, the darkest, to 1.</param>
    public Vector3 Shade(float light) => light < .4f
        ? Colours.Mix(Colours.Rgb(Deep), Colours.Rgb(Plain), light / .4f)
        : Colours.Mix(Colours.Rgb(Plain), Colours.Rgb(Bright), (light - .4f) / .6f);

    private static float Turn(float a, float b) => MathF.Abs(MathF.IEEERemainder(a - b, MathF.Tau));
}
