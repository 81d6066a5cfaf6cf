using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>How much open sky a point of the dressed figure sees.</summary>
public sealed class Occlusion(ClothField cloth, HeadField head)
{
    private const int Rays = 120;

    private static readonly Vector3[] Directions =
    [
        .. Enumerable.Range(0, Rays).Select(i =>
        {
            var y = 1 - 2 * (i + .5f) / Rays;
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            var round = MathF.Sqrt(1 - y * y);
            return new Vector3(round * cos, y, round * sin);
        }),
    ];

    /// <summary>Darkens hidden places down to <paramref name="darkest"/>.</summary>
    public void Shade(Surface surface, float darkest) =>
        Parallel.For(0, surface.Points.Count, i =>
            surface.Shade[i] = surface.Shade[i] with { X = surface.Shade[i].X * Ramp.Lerp(darkest, 1, Open(surface.Points[i], surface.Normals[i])) });

    private float Open(Vector3 point, Vector3 normal)
    {
        float light = 0, most = 0;
        foreach (var direction in Directions)
        {
            var facing = Vector3.Dot(direction, normal);
            if (facing < .05f) continue;
            light += Reach(point + normal * .012f, direction) * facing;
            most += facing;
        }
        return light / most;
    }

    private float Reach(Vector3 from, Vector3 direction)
    {
        var t = .006f;
        for (var i = 0; i < 9 && t < .35f; i++)
        {
            var distance = Figure(from + direction * t);
            if (distance < .001f) return MathF.Min(1, t / .30f);
            t += MathF.Max(distance, .008f);
        }
        return 1;
    }

    private float Figure(Vector3 p)
    {
        var d = MathF.Min(cloth.Shirt(p), cloth.Body.Arm(p));
        // higher up the shorts' field is a bare chest, whose muscles would come through the shirt
        if (p.Y < 1) d = MathF.Min(MathF.Min(d, cloth.Shorts(p)), MathF.Min(cloth.Body.Leg(p), ClothField.Boot(p)));
        return p.Y > 1.45f ? MathF.Min(d, head.World(p)) : d;
    }
}
