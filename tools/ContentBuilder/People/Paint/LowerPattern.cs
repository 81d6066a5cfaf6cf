using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>Where shorts and socks have their first colour (alpha 1) and where their second (alpha 0), by the number in the file's name.</summary>
public static class LowerPattern
{
    private const int Width = 1024;

    /// <summary>Distances in texels to the border, negative inside the second colour, from the texel's distance to the middle and its row.</summary>
    public static IReadOnlyDictionary<int, Func<float, float, float>> Shorts { get; } = new Dictionary<int, Func<float, float, float>>
    {
        [1] = (_, y) => y - 282,
        [2] = (x, _) => MathF.Abs(x - People.Shorts.SideSeam) - 13,
        [3] = (_, y) => 488 - y,
        [4] = (x, y) => MathF.Min(MathF.Abs(x - People.Shorts.SideSeam) - 4, 498 - y),
        [5] = (x, y) => MathF.Abs(x - People.Shorts.SideSeam) - MathF.Max(0, y - 330) * .26f,
        [6] = (x, y) => MathF.Min(MathF.Abs(MathF.Abs(x - People.Shorts.SideSeam) - 11) - 4, MathF.Abs(y - 490) - 4),
    };

    /// <summary>Along the sock: 16 at its upper edge, about 320 at the foot.</summary>
    public static IReadOnlyDictionary<int, Func<float, float>> Socks { get; } = new Dictionary<int, Func<float, float>>
    {
        [1] = x => x - 23,
        [2] = x => x - 44,
        [3] = x => 22 - MathF.Abs(x % 88 - 44),
        [4] = x => MathF.Min(MathF.Abs(x - 56) - 5, MathF.Abs(x - 76) - 5),
        [5] = x => MathF.Abs(x - 32) - 7,
        [6] = x => 210 - x,
        [7] = x => MathF.Min(x - 40, MathF.Abs(x - 56) - 5),
        [8] = x => MathF.Abs(x - 110) - 34,
        [9] = x => MathF.Min(x - 23, MathF.Abs(x - 270) - 8),
        [10] = x => 6 - MathF.Abs(x % 24 - 12),
    };

    public static Picture PaintShorts(Func<float, float, float> border) => Paint(512, border);

    public static Picture PaintSocks(Func<float, float> border) => Paint(256, (x, _) => border(x));

    private static Picture Paint(int height, Func<float, float, float> border) => Picture.Paint(Width, height, (x, y) =>
        new(.95f, .95f, .95f, MathF.Round(Ramp.Edge(-border(MathF.Abs(x + .5f - Width / 2), y)) * 16) / 16));
}
