using System.Numerics;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>Thin plaits laid flat over the skull from forehead to nape.</summary>
public sealed class Cornrows : HairLayer
{
    public override void Grow(HairMesh mesh, Hairline line)
    {
        for (var row = -4; row <= 4; row++)
        {
            var path = new List<Vector3>();
            for (var k = 0; k <= 26; k++)
            {
                var (sin, cos) = MathF.SinCos(Lerp(38, 205, k / 26f) * MathF.PI / 180);
                var direction = Vector3.Normalize(new(row * 15.5f * (1.02f - .3f * Step(.6f, 1, k / 26f)), 92 * sin + 4, 92 * cos));
                var azimuth = MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI;
                var elevation = MathF.Asin(direction.Y) * 180 / MathF.PI;
                if (elevation < Scalp.Line(line, azimuth) + 2) continue;
                var p = Scalp.At(azimuth, elevation);
                path.Add(p + Scalp.Normal(p) * (1.6f + .9f * (k & 1)));
            }
            if (path.Count > 3) Rope.Add(mesh, path, _ => 5, 6, HairTexture.Kinked);
        }
    }
}
