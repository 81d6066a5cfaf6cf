using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Backdrop;

/// <summary>Thin mist that drifts through the floodlights.</summary>
internal static class Haze
{
    public static Picture Paint(int width, int height) => Picture.Paint(width, height, (x, y) =>
    {
        var mist = Noise.Cloud(x * 5f / width, y * 3f / height, 4);
        var share = Ramp.Step(.45f, .85f, mist) * Ramp.Step(1, .25f, (float)y / height);
        return new Vector4(Colours.Rgb(0x6FA0F0), share * .16f);
    });
}
