using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>
/// Collects a hairstyle's vertices. Their colour holds occlusion, the strand's direction (an octahedral map in
/// green and blue) and alpha; what is seen is texture alpha + vertex alpha - 1.
/// </summary>
public sealed class HairMesh(bool isFar)
{
    public Surface Surface { get; } = new();
    public bool IsFar => isFar;

    public int Add(Vector3 point, Vector3 normal, Vector3 along, Vector2 uv, float light, float alpha)
    {
        var strand = Octahedral(along * new Vector3(-1, 1, 1));
        return Surface.Add(HeadField.ToWorld(point), normal, uv, BoneWeights.OfHead, new(light, strand.X, strand.Y, alpha));
    }

    /// <summary>A direction as two numbers from 0 to 1.</summary>
    private static Vector2 Octahedral(Vector3 d)
    {
        d /= MathF.Abs(d.X) + MathF.Abs(d.Y) + MathF.Abs(d.Z) + 1e-9f;
        Vector2 flat = new(d.X, d.Y);
        if (d.Z < 0)
        {
            flat = new((1 - MathF.Abs(d.Y)) * (d.X < 0 ? -1 : 1), (1 - MathF.Abs(d.X)) * (d.Y < 0 ? -1 : 1));
        }
        return flat / 2 + new Vector2(.5f);
    }
}
