namespace Platform;

/// <summary>Endless ground through the object; its up axis points out of it.</summary>
public sealed class PlaneCollider : Collider
{
    private protected override float? Meet(Ray local, out Vector3 normal)
    {
        normal = Vector3.UnitY;
        return local.Direction.Y < 0 ? -local.Origin.Y / local.Direction.Y : null;
    }

    private protected override (Vector3 Point, Vector3 Out) NearestLocal(Vector3 point) => (point with { Y = 0 }, Vector3.UnitY);
}
