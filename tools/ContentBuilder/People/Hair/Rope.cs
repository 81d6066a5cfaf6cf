using System.Numerics;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>A closed tube of hair along a path: a dreadlock, a strand of a braid, a coil of a bun.</summary>
public static class Rope
{
    public static void Add(HairMesh mesh, IReadOnlyList<Vector3> path, Func<float, float> radius, int segments, int column)
    {
        if (mesh.IsFar)
        {
            segments = 3;
            var keep = path.Count > 20 ? 4 : 3;
            path = [.. path.Where((_, i) => i % keep == 0 || i == path.Count - 1)];
        }
        var side = Vector3.UnitX;
        var previous = -1;
        for (var i = 0; i < path.Count; i++)
        {
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            var ring = AddRing(mesh, path[i], along, side, i / (path.Count - 1f), radius, segments, column);
            for (var k = 0; previous >= 0 && k < segments; k++) mesh.Surface.Quad(previous + k, previous + k + 1, ring + k + 1, ring + k);
            previous = ring;
        }
        var end = Vector3.Normalize(path[^1] - path[^2]);
        var tip = mesh.Add(path[^1] + end * radius(1) * .6f, end, Vector3.UnitY, new((column + .5f) / 8f, .5f), .9f, 1);
        for (var k = 0; k < segments; k++) mesh.Surface.Triangle(previous + k, previous + k + 1, tip);
    }

    private static int AddRing(HairMesh mesh, Vector3 middle, Vector3 along, Vector3 side, float t, Func<float, float> radius, int segments, int column)
    {
        var up = Vector3.Cross(along, side);
        var outwards = Vector3.Normalize(middle - new Vector3(0, 0, -20));
        var flat = Vector3.Normalize(new(middle.X, 0, middle.Z));
        var first = -1;
        for (var k = 0; k <= segments; k++)
        {
            var (sin, cos) = MathF.SinCos(k * 2 * MathF.PI / segments);
            var off = side * cos + up * sin;
            var light = Lerp(.55f, 1, Step(-.6f, .7f, off.Y + Vector3.Dot(off, flat)));
            // stays in the opaque part of the lock's column
            Vector2 uv = new((column + .2f + .6f * MathF.Abs(k * 2f / segments - 1)) / 8f, .06f + t * .44f);
            var vertex = mesh.Add(middle + off * radius(t), Vector3.Normalize(off + outwards * .25f), along, uv, light, 1);
            if (k == 0) first = vertex;
        }
        return first;
    }
}
