/*
 * Answers ray and nearest-point queries for a box whose sides follow the object's own axes.
 * Collider brings the query into local space and normalizes the normal afterwards, so directions
 * returned here may have any length but zero.
 */
namespace Platform;

public sealed class BoxCollider : Collider
{
    public Vector3 center { get; set; }
    public Vector3 size { get; set; } = Vector3.One;

    private protected override float? Meet(Ray local, out Vector3 normal)
    {
        normal = Vector3.UnitY;
        var half = size / 2;
        var box = new Bounds(center - half, center + half);
        // A ray that starts inside counts as a miss, because only entry from outside is a hit.
        if (Inside(local.Origin - center, half) || box.Hit(local) is not { } distance) return null;
        normal = Side(local.At(distance) - center, half);
        return distance;
    }

    private protected override (Vector3 Point, Vector3 Out) NearestLocal(Vector3 point)
    {
        var half = size / 2;
        var from = point - center;
        if (!Inside(from, half))
        {
            var near = Vector3.Clamp(from, -half, half);
            // A point exactly on the surface equals its clamped self and leaves no direction, so
            // Side supplies one.
            return (center + near, from == near ? Side(from, half) : from - near);
        }
        var side = Side(from, half);
        // With half (1, 1, 1) and from (.9, .2, 0), side is (1, 0, 0): only X is replaced, giving
        // center + (1, .2, 0).
        return (center + from * (Vector3.One - Vector3.Abs(side)) + side * half, side);
    }

    private static bool Inside(Vector3 p, Vector3 half) => MathF.Abs(p.X) < half.X && MathF.Abs(p.Y) < half.Y && MathF.Abs(p.Z) < half.Z;

    /// <summary>The way out through the nearest side.</summary>
    private static Vector3 Side(Vector3 p, Vector3 half)
    {
        var depth = half - Vector3.Abs(p);
        if (depth.X <= depth.Y && depth.X <= depth.Z) return new(MathF.CopySign(1, p.X), 0, 0);
        return depth.Y <= depth.Z ? new(0, MathF.CopySign(1, p.Y), 0) : new(0, 0, MathF.CopySign(1, p.Z));
    }
}
