using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.Stadium;

/// <summary>
/// Eight rows of 32 spectators, cut out by alpha. What has the first colour of their club is painted magenta, what has the second one blue:
/// the game puts the colours of the day there.
/// </summary>
internal static class CrowdPaint
{
    private const int Cell = 64, High = 128, People = 32, Rows = 8;

    private static readonly Vector3[] Plain = [Rgb(0xE9E9EA), Rgb(0x1B2436), Rgb(0x50545E), Rgb(0xB9BCC2), Rgb(0x3C4A66), Rgb(0x6E5A48), Rgb(0x26282E), Rgb(0x8E9BB0)];
    private static readonly Vector3[] Skins = [Rgb(0xEBC0A0), Rgb(0xE2B08C), Rgb(0xD9A27E), Rgb(0xB07550), Rgb(0x7A4A30)];
    private static readonly Vector3[] Hair = [Rgb(0x2A1D15), Rgb(0x4A3220), Rgb(0x15120F), Rgb(0x9A7444), Rgb(0x77706A)];

    public static Picture Paint() => Picture.Paint(People * Cell, Rows * High, static (x, y) =>
    {
        var (who, row) = (x / Cell, y / High);
        return Draw(who, row, (x % Cell + .5f - Cell / 2) / 26f, (High - y % High - .5f) / 26f);
    });

    private static Vector3 Striped(float x) => ((int)(x + 20) & 1) == 0 ? new(1, 0, 1) : new(0, 0, 1);

    /// <param name="x">From the middle of the seat, in units of a quarter of the picture's width.</param>
    /// <param name="y">From the lower edge.</param>
    private static Vector4 Draw(int who, int row, float x, float y)
    {
        if (Of(1) < .035f) return default;
        x -= (Of(2) - .5f) * .35f;
        y -= Of(3) * .55f - .3f;
        var shirt = Of(4) < .56f ? new Vector3(1, 0, 1) * (.75f + .25f * Of(5)) : Plain[(int)(Of(6) * 7.99f)];
        var skin = Skins[(int)(Of(7) * 4.99f)];
        var cheer = Of(8);

        var head = new Vector2(x / .42f, (y - 3.12f) / .54f);
        if (head.LengthSquared() < 1)
        {
            var covered = head.Y > .2f + .25f * MathF.Abs(head.X) || Of(9) < .3f && MathF.Abs(head.X) > .72f;
            var cap = Of(10) < .16f;
            return Opaque((covered ? cap ? shirt : Hair[(int)(Of(11) * 4.99f)] : skin) * (1 - .22f * head.X * head.X - (head.Y < -.55f ? .2f : 0)));
        }
        if (Of(12) < .30f && MathF.Abs(x) < .52f && y is > 2.36f and < 2.66f) return Opaque(Striped(x * 9));
        // arms in the air, or a scarf held up between both hands
        var arm = MathF.Abs(MathF.Abs(x) - .86f - .10f * (y - 2.3f));
        if (cheer < .30f && y is > 1.9f and < 3.95f && arm < .14f) return Opaque((y > 2.9f ? skin : shirt) * .92f);
        if (cheer < .09f && y is > 3.72f and < 4.1f && MathF.Abs(x) < 1.1f) return Opaque(Striped(x * 6));
        if (MathF.Abs(x) > .94f - .28f * MathF.Max(0, y - 2) || y >= 2.55f) return default;
        var fold = MathF.Abs(MathF.Abs(x) - .62f) < .05f ? .8f : 1;
        return Opaque(shirt * fold * (.66f + .34f * MathF.Min(1, y / 2.2f) - .22f * x * x));

        float Of(int what) => Noise.Hash(who * 31 + what * 1013, row * 17 + what);
    }
}
