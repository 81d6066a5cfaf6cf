using System.Numerics;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>Ropes that leave the scalp in rings, swept off the face, and hang.</summary>
public sealed class Dreadlocks(float length) : HairLayer
{
    public float Thickness { get; init; } = 6.6f;
    /// <summary>How strongly they are combed back: 0 falls to the sides, 1 behind the head.</summary>
    public float Swept { get; init; }
    public Func<float, float, bool> Where { get; init; } = (_, _) => true;

    public override void Grow(HairMesh mesh, Hairline line)
    {
        var random = new Random(3);
        var ring = 0;
        for (float elevation = -22; elevation < 86; elevation += mesh.IsFar ? 24 : 15, ring++)
        {
            var count = Math.Max(1, (int)((mesh.IsFar ? 15 : 24) * MathF.Cos(elevation * MathF.PI / 180)));
            for (var k = 0; k < count; k++)
            {
                var azimuth = -180 + 360f * (k + .5f * (ring & 1)) / count;
                if (elevation < Scalp.Line(line, azimuth) + 3 || !Where(azimuth, elevation)) continue;
                AddLock(mesh, Scalp.At(azimuth, elevation), length * (.85f + .3f * random.NextSingle()));
            }
        }
    }

    private void AddLock(HairMesh mesh, Vector3 root, float own)
    {
        var normal = Scalp.Normal(root);
        var high = Step(-20, 95, root.Y);
        var flow = new Vector3((root.X * 1.2f + (root.X > 0 ? 22 : -22)) * (1 - .7f * Swept), -25, (root.Z > 0 ? -55 : root.Z * .6f - 10) - 50 * Swept);
        flow -= normal * Vector3.Dot(flow, normal);
        var path = Scalp.Hang(root - normal, Vector3.Normalize(flow) + normal * .10f, own * Lerp(.55f, 1.15f, high), 8, .42f, 4 + 9 * high);
        var thick = mesh.IsFar ? Thickness * 1.7f : Thickness;
        Rope.Add(mesh, path, t => thick * (1 - .3f * t) * (1 + .10f * MathF.Sin(t * 30)), 5, HairTexture.Kinked);
    }
}
