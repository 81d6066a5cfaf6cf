using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Backdrop;

/// <summary>What a camera does to a picture.</summary>
internal static class Lens
{
    /// <summary>Spreads each pixel over its neighbours; the radius is in pixels.</summary>
    public static Picture Blur(Picture picture, float radius) => Along(Along(picture, radius, 1, 0), radius, 0, 1);

    /// <summary>Lets bright places shine into their surroundings.</summary>
    public static Picture WithGlow(this Picture picture, float radius, float strength)
    {
        var bright = Picture.Paint(picture.Width, picture.Height, (x, y) => Vector4.Max(picture[x, y] - new Vector4(.55f), Vector4.Zero));
        var glow = Blur(bright, radius);
        return Picture.Paint(picture.Width, picture.Height, (x, y) => (picture[x, y] + glow[x, y] * strength * 4) with { W = 1 });
    }

    private static Picture Along(Picture picture, float radius, int dx, int dy)
    {
        var reach = (int)MathF.Ceiling(radius * 2);
        var weights = Enumerable.Range(-reach, 2 * reach + 1).Select(i => Ramp.Bell(i / radius)).ToArray();
        var all = weights.Sum();
        return Picture.Paint(picture.Width, picture.Height, (x, y) =>
        {
            var sum = Vector4.Zero;
            for (var i = -reach; i <= reach; i++)
                sum += picture[Math.Clamp(x + i * dx, 0, picture.Width - 1), Math.Clamp(y + i * dy, 0, picture.Height - 1)] * weights[i + reach];
            return sum / all;
        });
    }
}
