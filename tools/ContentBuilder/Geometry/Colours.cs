using System.Numerics;

namespace ContentBuilder.Geometry;

public static class Colours
{
    /// <summary>0xRRGGBB as numbers from 0 to 1.</summary>
    public static Vector3 Rgb(int hex) => new Vector3(hex >> 16 & 255, hex >> 8 & 255, hex & 255) / 255;

    public static Vector3 Mix(Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, Math.Clamp(t, 0, 1));

    public static Vector4 Opaque(Vector3 colour) => new(colour, 1);
}
