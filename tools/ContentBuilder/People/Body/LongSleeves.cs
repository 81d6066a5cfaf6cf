using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.People.Skeleton;

namespace ContentBuilder.People;

/// <summary>Continues the short sleeves to the wrists; painted from a panel of its own, the outer seam in its middle.</summary>
public static class LongSleeves
{
    private static readonly float[] NearRings = [.230f, .262f, .285f, .305f, .330f, .37f, .42f, .47f, .515f, .545f, .546f];
    private static readonly float[] FarRings = [.230f, .295f, .40f, .545f];

    public static Surface Make(ClothField cloth, bool isFar)
    {
        var places = isFar ? FarRings : NearRings;
        var slim = cloth.Body.IsFemale ? .006f : 0;
        var surface = new Surface();
        new Tube
        {
            Field = p => cloth.Sleeve(p) + slim + (isFar ? 0 : ClothField.Folds(p * 1.2f) * .6f - .001f),
            // the last near ring turns inwards and closes the cuff
            Rings = [.. places.Select((t, i) => new Tube.Ring(OnArm(t), -Above, -Vector3.UnitZ, !isFar && i == places.Length - 1 ? -.008f : 0))],
            Segments = isFar ? 6 : 12,
            Weights = BoneWeights.OfArm,
            Uv = (ring, turn) => new Vector2(692 + (places[ring] - .235f) * CoatPlace.TexelsPerMetre, 511 + (turn - .5f) * 198) / 1024,
        }.AddTo(surface);
        surface.Mirror(SwapSides, uv => uv with { X = 1 - uv.X });
        return surface;
    }
}
