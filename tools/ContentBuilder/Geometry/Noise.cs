using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>Repeatable noise from 0 to 1.</summary>
public static class Noise
{
    public static float Hash(int x, int y)
    {
        var h = (uint)(x * 374761393 + y * 668265263);
        h = (h ^ (h >> 13)) * 1274126177;
        return ((h ^ (h >> 16)) & 0xffff) / 65535f;
    }

    public static float Value(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (Ramp.Step(0, 1, x - column), Ramp.Step(0, 1, y - row));
        return Ramp.Lerp(
            Ramp.Lerp(Hash(column, row), Hash(column + 1, row), u),
            Ramp.Lerp(Hash(column, row + 1), Hash(column + 1, row + 1), u), v);
    }

    /// <summary>Several layers of <see cref="Value"/>, each twice as fine and half as strong.</summary>
    public static float Cloud(float x, float y, int layers)
    {
        float sum = 0, weight = 0, strength = 1;
        for (var i = 0; i < layers; i++)
        {
            sum += strength * Value(x + i * 17.3f, y + i * 9.1f);
            weight += strength;
            (x, y, strength) = (x * 2, y * 2, strength / 2);
        }
        return sum / weight;
    }

    /// <summary>A smooth swell from -1 to 1 in space.</summary>
    public static float Wave(Vector3 p) =>
        MathF.Sin(p.X * 1.7f + MathF.Sin(p.Y * 2.3f + p.Z)) * MathF.Cos(p.Y * 1.3f - MathF.Sin(p.Z * 1.9f + p.X * .7f));
}
