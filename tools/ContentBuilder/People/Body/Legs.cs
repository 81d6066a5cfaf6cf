using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.People.Skeleton;

namespace ContentBuilder.People;

/// <summary>Bare thighs and knees, and the socks that cover their lower end.</summary>
public static class Legs
{
    private static readonly float[] NearSkin = [.75f, .70f, .655f, .605f, .57f, .535f, .50f, .465f];
    private static readonly float[] FarSkin = [.72f, .60f, .535f, .47f];

    // height and thickness of the wool; the first rings make a turned-down cuff
    private static readonly (float Height, float Lift)[] NearSock =
    [
        (.492f, -.003f), (.495f, .007f), (.470f, .007f), (.463f, .0035f), (.42f, .003f), (.37f, .003f),
        (.31f, .003f), (.24f, .003f), (.17f, .003f), (.12f, .003f), (.085f, .001f),
    ];
    private static readonly (float Height, float Lift)[] FarSock = [(.485f, .006f), (.38f, .003f), (.23f, .003f), (.10f, .001f)];

    public static Surface Skin(BodyField body, bool isFar)
    {
        var heights = isFar ? FarSkin : NearSkin;
        return Make(body, isFar, heights.Select(y => (y, 0f)),
            (ring, turn) => new(.02f + .46f * turn, .02f + .46f * (.75f - heights[ring]) / .29f), uv => uv);
    }

    /// <summary>Knee at the texture's middle, feet outwards, outer calf on row 128. The far atlas squeezes socks into fewer rows.</summary>
    public static Surface Socks(BodyField body, bool isFar)
    {
        var rings = isFar ? FarSock : NearSock;
        var squeeze = isFar ? .758f : 1;
        return Make(body, isFar, rings,
            (ring, turn) => new((528 + (.495f - rings[ring].Height) * 740) / 1024, (128 + (turn - .5f) * 240) / 512 * squeeze),
            uv => uv with { X = 1 - uv.X });
    }

    private static Surface Make(
        BodyField body, bool isFar, IEnumerable<(float Height, float Lift)> rings, Func<int, float, Vector2> uv, Func<Vector2, Vector2> mirrorUv)
    {
        var surface = new Surface();
        new Tube
        {
            Field = body.Leg,
            // the seam runs down the inner side
            Rings = [.. rings.Select(r => new Tube.Ring(OnLeg(r.Height), -Vector3.UnitX, -Vector3.UnitZ, r.Lift))],
            Segments = isFar ? 6 : 12,
            Weights = BoneWeights.OfLeg,
            Uv = uv,
        }.AddTo(surface);
        surface.Mirror(SwapSides, mirrorUv);
        return surface;
    }
}
