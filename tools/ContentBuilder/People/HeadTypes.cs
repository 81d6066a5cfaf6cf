using System.Numerics;

namespace ContentBuilder.People;

/// <summary>
/// The sixteen blend shapes: whole heads. A player's look mixes three of one region and a little of any other, weights adding
/// up to 100, so every head is exaggerated: a third of it must still show.
/// </summary>
public static class HeadTypes
{
    // neutral, then three each: north European, south European, African, mixed, Asian
    private static readonly (FaceFeature Feature, float Amount)[][] Heads =
    [
        [],
        [(FaceFeature.Width, -.5f), (FaceFeature.ChinLength, 1.2f), (FaceFeature.NoseLength, .9f), (FaceFeature.Cheekbones, 1), (FaceFeature.Lips, -.9f), (FaceFeature.JawWidth, -.3f)],
        [(FaceFeature.Width, .7f), (FaceFeature.JawWidth, 1.1f), (FaceFeature.Brow, 1.1f), (FaceFeature.NoseWidth, .6f), (FaceFeature.ChinForward, .8f), (FaceFeature.Ears, .6f)],
        [(FaceFeature.CheekFullness, .7f), (FaceFeature.NoseLength, -.9f), (FaceFeature.NoseWidth, .5f), (FaceFeature.EyeOpening, .6f), (FaceFeature.ChinLength, -.8f), (FaceFeature.Ears, 1.1f)],
        [(FaceFeature.NoseBridge, 1.8f), (FaceFeature.NoseLength, 1.2f), (FaceFeature.JawWidth, .4f), (FaceFeature.Brow, .6f), (FaceFeature.CheekFullness, -.8f), (FaceFeature.Width, -.4f)],
        [(FaceFeature.JawWidth, 1), (FaceFeature.ChinForward, 1.1f), (FaceFeature.Brow, 1.3f), (FaceFeature.Lips, .5f), (FaceFeature.EyeSlant, .5f), (FaceFeature.MouthWidth, .6f)],
        [(FaceFeature.Width, -.7f), (FaceFeature.JawWidth, -1), (FaceFeature.EyeOpening, .9f), (FaceFeature.Lips, .9f), (FaceFeature.NoseBridge, .7f), (FaceFeature.ChinLength, -.4f), (FaceFeature.EyeDistance, -.4f)],
        [(FaceFeature.NoseWidth, 1.9f), (FaceFeature.Lips, 1.5f), (FaceFeature.JawWidth, 1), (FaceFeature.Brow, .8f), (FaceFeature.NoseBridge, -.8f), (FaceFeature.Width, .4f)],
        [(FaceFeature.NoseWidth, 1.2f), (FaceFeature.Lips, 1.9f), (FaceFeature.Cheekbones, 1.5f), (FaceFeature.Width, -.8f), (FaceFeature.ChinLength, .9f), (FaceFeature.EyeOpening, .4f), (FaceFeature.CheekFullness, -.8f)],
        [(FaceFeature.NoseWidth, 1.6f), (FaceFeature.Lips, 1.1f), (FaceFeature.CheekFullness, .8f), (FaceFeature.EyeOpening, .9f), (FaceFeature.ChinLength, -.9f), (FaceFeature.Ears, .7f), (FaceFeature.NoseBridge, -.5f)],
        [(FaceFeature.NoseWidth, 1), (FaceFeature.Lips, .9f), (FaceFeature.NoseBridge, .7f), (FaceFeature.JawWidth, .9f), (FaceFeature.ChinForward, .7f), (FaceFeature.Cheekbones, .6f)],
        [(FaceFeature.Lips, 1.2f), (FaceFeature.Cheekbones, 1.1f), (FaceFeature.EyeSlant, .9f), (FaceFeature.Width, -.6f), (FaceFeature.NoseWidth, .5f), (FaceFeature.JawWidth, -.6f)],
        [(FaceFeature.NoseWidth, 1.3f), (FaceFeature.Brow, 1), (FaceFeature.MouthWidth, .9f), (FaceFeature.CheekFullness, .5f), (FaceFeature.ChinLength, .5f), (FaceFeature.NoseLength, .5f)],
        [(FaceFeature.Width, .8f), (FaceFeature.Brow, -1.5f), (FaceFeature.NoseBridge, -1.4f), (FaceFeature.EyeSlant, .8f), (FaceFeature.EyeOpening, -.7f), (FaceFeature.Cheekbones, 1.2f)],
        [(FaceFeature.Width, -.3f), (FaceFeature.Brow, -1.2f), (FaceFeature.NoseBridge, -1), (FaceFeature.EyeSlant, .7f), (FaceFeature.EyeOpening, -.5f), (FaceFeature.ChinLength, .9f), (FaceFeature.JawWidth, -.8f), (FaceFeature.Lips, .5f)],
        [(FaceFeature.Width, .9f), (FaceFeature.Brow, -1.3f), (FaceFeature.NoseBridge, -1.5f), (FaceFeature.EyeSlant, .6f), (FaceFeature.EyeOpening, -.8f), (FaceFeature.CheekFullness, .8f), (FaceFeature.NoseWidth, .9f), (FaceFeature.NoseLength, -.5f)],
    ];

    public static int Count => Heads.Length;

    /// <summary>How far a head at full weight moves a point, in the head's frame.</summary>
    public static Vector3 Move(int head, Vector3 p)
    {
        var sum = Vector3.Zero;
        foreach (var (feature, amount) in Heads[head]) sum += FaceShaper.Move(feature, p) * amount;
        return sum;
    }

    /// <summary>The normal of the bent surface, from two tangents that bend with it.</summary>
    public static Vector3 Bend(int head, Vector3 p, Vector3 normal)
    {
        if (Heads[head].Length == 0) return normal;
        var along = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var across = Vector3.Cross(normal, along);
        var start = p + Move(head, p);
        var bent = Vector3.Cross(p + along + Move(head, p + along) - start, p + across + Move(head, p + across) - start);
        if (bent.Length() < 1e-6f) return normal;
        return Vector3.Normalize(Vector3.Dot(bent, normal) < 0 ? -bent : bent);
    }
}
