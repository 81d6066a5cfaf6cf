using System.Runtime.CompilerServices;
using Schema.Rules;

namespace HV;

/// <summary>The colours of a kit that the user has drawn or imported.</summary>
internal sealed class DrawnKit
{
    private const int Steps = 64, Rounds = 6;

    /// <summary>Less of a shirt is a crest or a number.</summary>
    private const float LeastShare = .18f;

    /// <summary>Shades of one colour, such as folds, look less different than this.</summary>
    private const float Shade = 15;

    // where the picture has the cloth of the trunk and of the shorts, counted from below
    private static readonly RectF Trunk = new(.35f, .37f, .30f, .61f), Legs = new(.20f, .01f, .60f, .12f);

    private static readonly ConditionalWeakTable<Texture2D, DrawnKit> Known = [];

    private DrawnKit(Texture2D picture) => (Shirt, Shorts) = (MainColours(picture, Trunk), MainColours(picture, Legs)?.First);

    /// <summary>Null where the picture lets the game's own cloth through.</summary>
    public (Color First, Color Second)? Shirt { get; }
    public Color? Shorts { get; }

    /// <summary>Null for a kit that nobody has drawn over.</summary>
    public static DrawnKit? Of(int kit)
    {
        var jerseys = new TeamsProto.JerseyInfo(KitIds.Team(kit));
        DrawnKit? drawn = null;
        (KitIds.IsHome(kit) ? jerseys.Home : jerseys.Away).MakeImage(picture =>
            drawn = picture == null ? null : Known.GetValue(picture, static p => new DrawnKit(p)));
        return drawn;
    }

    /// <summary>The two colours that fill a place, the larger first; twice the same where there is only one.</summary>
    private static (Color First, Color Second)? MainColours(Texture2D picture, RectF place)
    {
        var seen = Solid(picture, place).ToList();
        if (seen.Count < Steps * Steps / 2) return null;
        var whole = Mean(seen);
        var (first, second) = (whole, seen.MaxBy(c => Vector3.DistanceSquared(c, whole)));
        var (near, far) = (seen, new List<Vector3>());
        for (var round = 0; round < Rounds && first != second; round++)
        {
            far = seen.FindAll(c => Vector3.DistanceSquared(c, second) < Vector3.DistanceSquared(c, first));
            near = seen.FindAll(c => Vector3.DistanceSquared(c, second) >= Vector3.DistanceSquared(c, first));
            if (near.Count == 0 || far.Count == 0) break;
            (first, second) = (Mean(near), Mean(far));
        }
        if (far.Count > near.Count) (first, second, near, far) = (second, first, far, near);
        var isOne = far.Count < seen.Count * LeastShare || SeenColour.Contrast(first, second) < Shade;
        return (Colour(first), Colour(isOne ? first : second));
    }

    /// <summary>Samples of the place without clear ones.</summary>
    private static IEnumerable<Vector3> Solid(Texture2D picture, RectF place)
    {
        if (picture.Channels != 4) yield break;
        var pixels = picture.Pixels;
        for (var i = 0; i < Steps * Steps; i++)
        {
            var x = (int)((place.X + place.Width * (i % Steps + .5f) / Steps) * picture.Width);
            var y = (int)((place.Y + place.Height * (i / Steps + .5f) / Steps) * picture.Height);
            var at = (y * picture.Width + x) * 4;
            if (pixels[at + 3] > 127) yield return new Vector3(pixels[at], pixels[at + 1], pixels[at + 2]) / 255;
        }
    }

    private static Vector3 Mean(List<Vector3> colours) => colours.Aggregate(Vector3.Zero, static (sum, c) => sum + c) / colours.Count;
    private static Color Colour(Vector3 c) => new(c.X, c.Y, c.Z);
}
