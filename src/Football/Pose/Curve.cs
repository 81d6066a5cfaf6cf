namespace Football;

internal static class Curve
{
    /// <summary>A smooth line through keys at equal steps from 0 to 1.</summary>
    public static float At(float[] keys, float progress)
    {
        var last = keys.Length - 1;
        var place = Math.Clamp(progress, 0, 1) * last;
        var i = Math.Min((int)place, last - 1);
        return Between(keys[Math.Max(i - 1, 0)], keys[i], keys[i + 1], keys[Math.Min(i + 2, last)], place - i);
    }

    /// <summary>The cubic from b to c that leaves and arrives along its neighbours.</summary>
    public static float Between(float a, float b, float c, float d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

    /// <summary>0 before the first value, 1 after the second, with a soft start and end.</summary>
    public static float Ease(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
