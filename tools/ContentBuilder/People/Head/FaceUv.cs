using System.Numerics;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>
/// How the face texture lies on the head: the front gets most of the width, ears lie below it.
/// The lower right stays free, since eye and boot cover it in the far model's atlas.
/// </summary>
public static class FaceUv
{
    /// <summary>Above this line lies the face, below it the ears.</summary>
    public const float Bottom = .742f;

    /// <summary>A texel in the lashes' colour.</summary>
    public static readonly Vector2 Lash = new(.487f, .757f);

    /// <summary>A texel in the colour of the lids' wet inner edge.</summary>
    public static readonly Vector2 Wet = new(.487f, .800f);

    public static readonly Vector2 Teeth = new(.28f, .80f), Throat = new(.28f, .90f);

    public static Vector2 At(float azimuth, float y)
    {
        var a = MathF.Abs(azimuth);
        var u = a < 75 ? a / 75 * .375f : .375f + (a - 75) / 105 * .118f;
        var v = y > 62 ? Lerp(.075f, .004f, (y - 62) / 52)
            : y > -116 ? .075f + (62 - y) / 178 * .585f
            : .66f + (-116 - y) / 110 * .075f;
        return new(.5f + MathF.Sign(azimuth) * u, v);
    }

    public static Vector2 EarCentre(int side) => new(side > 0 ? .16f : .40f, .87f);
}
