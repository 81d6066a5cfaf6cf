/*
 * Measures rays and points against the line between the two end middles, from which the surface
 * lies one radius away.
 */
namespace Platform;

/// <summary>A round rod with half spheres as ends.</summary>
public sealed class CapsuleCollider : Collider
{
    /// <summary>Middles of the two end spheres.</summary>
    public Vector3 from { get; set; }
    public Vector3 to { get; set; } = Vector3.UnitY;
    public float radius { get; set; } = .5f;

    internal override (Vector3 Center, float Radius) Round => ((from + to) / 2, radius);

    private protected override float? Meet(Ray local, out Vector3 normal)
    {
        // A start inside is a miss. The end spheres are tried only when the ray misses the rod.
        var distance = Vector3.Distance(local.Origin, Shapes.OnLine(local.Origin, from, to)) < radius ? null
            : Shapes.MeetRod(local, from, to, radius) ?? Nearer(Shapes.MeetSphere(local, from, radius), Shapes.MeetSphere(local, to, radius));
        var point = local.At(distance ?? 0);
        // After a miss this is worked out from the ray's origin, and Collider.Meet ignores it.
        normal = point - Shapes.OnLine(point, from, to);
        return distance;
    }

    private protected override (Vector3 Point, Vector3 Out) NearestLocal(Vector3 point)
    {
        var middle = Shapes.OnLine(point, from, to);
        // A point on the middle line has no direction to normalize, so X is taken.
        var way = point == middle ? Vector3.UnitX : Vector3.Normalize(point - middle);
        return (middle + way * radius, way);
    }

    /// <summary>
    /// With one null the other is returned; two nulls stay null.
    /// </summary>
    private static float? Nearer(float? a, float? b) => a is { } x && b is { } y ? MathF.Min(x, y) : a ?? b;
}
