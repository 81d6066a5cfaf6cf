/*
 * Tests rays and points against the mesh triangle by triangle, three indices each, and keeps the
 * nearest result. Rays that miss the bounds skip the triangles, while a point query visits them
 * all.
 */
namespace Platform;

/// <summary>The triangles of a mesh. Rays meet their fronts, bodies both sides.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>Without one that of the renderer on the same object.</summary>
    public Mesh? mesh { get; set; }

    private Mesh? Shape => mesh ?? Get<Renderer>()?.Shape;

    private protected override float? Meet(Ray local, out Vector3 normal)
    {
        normal = Vector3.UnitY;
        if (Shape is not { } shape || shape.Bounds.Hit(local) == null) return null;
        float? nearest = null;
        foreach (var sub in shape.Subs)
        {
            for (var i = 0; i + 2 < sub.Length; i += 3)
            {
                var (a, b, c) = (shape.Vertices[sub[i]], shape.Vertices[sub[i + 1]], shape.Vertices[sub[i + 2]]);
                // Comparing with a null nearest is false, so the first hit is taken; on a tie the
                // earlier triangle stays.
                if (Shapes.MeetTriangle(local, a, b, c) is not { } distance || distance >= nearest) continue;
                (nearest, normal) = (distance, Vector3.Cross(b - a, c - a));
            }
        }
        return nearest;
    }

    private protected override (Vector3 Point, Vector3 Out) NearestLocal(Vector3 point)
    {
        // Without triangles the surface seems to lie a million units above, so Body.Touch gets a
        // negative depth and does nothing.
        var (best, found) = (float.MaxValue, point + Vector3.UnitY * 1e6f);
        foreach (var sub in Shape?.Subs ?? [])
        {
            for (var i = 0; i + 2 < sub.Length; i += 3)
            {
                var near = Shapes.OnTriangle(point, Shape!.Vertices[sub[i]], Shape.Vertices[sub[i + 1]], Shape.Vertices[sub[i + 2]]);
                var distance = Vector3.DistanceSquared(near, point);
                if (distance < best) (best, found) = (distance, near);
            }
        }
        // Points from the surface to the asked point, so whichever side that is on counts as
        // outside. At distance zero there is no direction, and up is used.
        return (found, best > 0 ? point - found : Vector3.UnitY);
    }
}
