using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>Boots: rings that fan from level at the ankle to upright at the toes.</summary>
public static class Boots
{
    // height, forward place and tilt in degrees of each ring
    private static readonly (float Y, float Z, float Tilt)[] Near =
    [
        (.128f, -.017f, 0), (.100f, -.016f, 4), (.078f, -.012f, 22), (.062f, -.002f, 48), (.052f, .020f, 70), (.045f, .052f, 84),
        (.040f, .088f, 90), (.036f, .122f, 90), (.033f, .155f, 92), (.030f, .182f, 95), (.028f, .196f, 95),
    ];
    private static readonly (float Y, float Z, float Tilt)[] Far =
        [(.115f, -.017f, 0), (.066f, -.006f, 40), (.045f, .052f, 84), (.036f, .13f, 90), (.030f, .185f, 95)];

    public static Surface Make(bool isFar)
    {
        var rings = isFar ? Far : Near;
        var surface = new Surface();
        new Tube
        {
            Field = ClothField.Boot,
            Rings = [.. rings.Select(RingAt)],
            Segments = isFar ? 6 : 12,
            Weights = p => BoneWeights.OfLeg(p.Y > .10f ? p : p with { Y = .05f }),
            Uv = (ring, turn) => new(.03f + .94f * ring / (rings.Length - 1), .03f + .94f * turn),
            CloseEnd = true,
        }.AddTo(surface);
        surface.Mirror(Skeleton.SwapSides);
        return surface;
    }

    private static Tube.Ring RingAt((float Y, float Z, float Tilt) ring)
    {
        var (sin, cos) = MathF.SinCos(ring.Tilt * MathF.PI / 180);
        return new(new(.104f, ring.Y, ring.Z), Vector3.UnitX, new(0, sin, cos));
    }
}
