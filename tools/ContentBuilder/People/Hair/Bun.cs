using System.Numerics;

namespace ContentBuilder.People;

/// <summary>A knot of coils, like a ball of wool.</summary>
public sealed class Bun(Vector3 centre, float radius) : HairLayer
{
    public override void Grow(HairMesh mesh, Hairline line)
    {
        for (var coil = 0; coil < 7; coil += mesh.IsFar ? 2 : 1)
        {
            var axis = Vector3.Normalize(new(MathF.Sin(coil * 1.89f) * .55f, .55f, -.8f));
            var right = Vector3.Normalize(Vector3.Cross(axis, new(1, .2f * coil, 0)));
            var up = Vector3.Cross(axis, right);
            var path = new Vector3[13];
            for (var k = 0; k < path.Length; k++)
            {
                var (sin, cos) = MathF.SinCos(k * 2 * MathF.PI / 12 + coil);
                path[k] = centre + (right * cos + up * sin) * radius * (.60f - .05f * (coil % 3)) + axis * radius * (.45f * (coil % 4 / 3f) - .15f);
            }
            Rope.Add(mesh, path, _ => radius * .42f, 6, coil % HairTexture.LongLocks);
        }
    }
}
