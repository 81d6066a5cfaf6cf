using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>The noise from which the pitch is grown: red holds clouds from large to small, green the blades. It repeats.</summary>
internal static class GrassPaint
{
    private const int Size = 512;

    public static Picture Paint() => Picture.Paint(Size, Size, static (x, y) =>
    {
        float clouds = 0, share = .5f;
        for (var (octave, period) = (0, 8); octave < 6; octave++, period *= 2, share *= .55f)
            clouds += share * Repeated(x * period / (float)Size, y * period / (float)Size, period, octave * 977);
        return new Vector4((clouds - .5f) * 1.5f + .5f, Repeated(x / 2f, y / 7f, 73, 7919) * .5f + Noise.Hash(x, y) * .5f, 0, 1);
    });

    public static float Repeated(float x, float y, int period, int seed)
    {
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        float u = Ramp.Step(0, 1, x - left), v = Ramp.Step(0, 1, y - low);
        return Ramp.Lerp(Ramp.Lerp(At(left, low), At(left + 1, low), u), Ramp.Lerp(At(left, low + 1), At(left + 1, low + 1), u), v);

        float At(int a, int b) => Noise.Hash(a % period + seed, b % period);
    }
}
