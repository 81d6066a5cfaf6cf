using System.Numerics;
using static ContentBuilder.People.FaceFeature;

namespace ContentBuilder.People;

/// <summary>A form of the whole head, mixed from features.</summary>
public sealed class FaceMix((FaceFeature Feature, float Amount)[] features, bool female)
{
    /// <summary>How far it moves a point at full weight, in the head's frame.</summary>
    public Vector3 Move(Vector3 p)
    {
        var sum = Vector3.Zero;
        foreach (var (feature, amount) in features) sum += FaceShaper.Move(feature, p) * (amount * Share(feature));
        return sum;
    }

    /// <summary>What makes a man's face heavy or rugged is weak in a woman's, so the rest must tell women apart.</summary>
    private float Share(FaceFeature feature) => !female ? 1 : feature switch
    {
        Brow or NeckWidth => .3f,
        ChinForward or BrowTilt => .55f,
        NoseBridge or NoseLength or NoseWidth => .85f,
        JawWidth => .8f,
        _ => 1.2f,
    };

    /// <summary>The normal of the bent surface, from two tangents that bend with it.</summary>
    public Vector3 Bend(Vector3 p, Vector3 normal)
    {
        if (features.Length == 0) return normal;
        var along = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var across = Vector3.Cross(normal, along);
        var start = p + Move(p);
        var bent = Vector3.Cross(p + along + Move(p + along) - start, p + across + Move(p + across) - start);
        if (bent.Length() < 1e-6f) return normal;
        return Vector3.Normalize(Vector3.Dot(bent, normal) < 0 ? -bent : bent);
    }
}
