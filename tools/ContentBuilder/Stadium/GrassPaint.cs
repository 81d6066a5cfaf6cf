using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>
/// The noise from which the pitch is grown, which repeats: red holds small clouds, green the blades, blue the patches of a whole
/// pitch, alpha the dry ones.
/// </summary>
internal static class GrassPaint
{
    private const int Size = 512;

    public static Picture Paint() => Picture.Paint(Size, Size, static (x, y) =>
    {
        float u = x / (float)Size, v = y / (float)Size;
        var middle = Clouds(u, v, 48, 3, 4211);
        var patches = (.80f + .40f * Clouds(u, v, 8, 6, 0)) * (.82f + .36f * middle);
        var blades = Repeated(x / 2f, y / 7f, 73, 7919) * .5f + Noise.Hash(x, y) * .5f;
        return new Vector4(Clouds(u, v, 8, 6, 0), blades, patches - .5f, Math.Clamp(middle * 4 - 2.2f, 0, 1));
    });

    /// <summary>Smaller and smaller ones over each other, around one half.</summary>
    private static float Clouds(float u, float v, int period, int octaves, int seed)
    {
        float clouds = 0, share = .5f;
        for (var octave = 0; octave < octaves; octave++, period *= 2, share *= .55f)
            clouds += share * Repeated(u * period, v * period, period, seed + octave * 977);
        return (clouds - .5f) * 1.5f + .5f;
    }

    public static float Repeated(float x, float y, int period, int seed)
    {
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        float u = Ramp.Step(0, 1, x - left), v = Ramp.Step(0, 1, y - low);
        return Ramp.Lerp(Ramp.Lerp(At(left, low), At(left + 1, low), u), Ramp.Lerp(At(left, low + 1), At(left + 1, low + 1), u), v);

        float At(int a, int b) => Noise.Hash(a % period + seed, b % period);
    }
}
