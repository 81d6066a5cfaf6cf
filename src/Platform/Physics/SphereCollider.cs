namespace Platform;

public sealed class SphereCollider : Collider
{
    public Vector3 center { get; set; }
    public float radius { get; set; } = .5f;

    internal override (Vector3 Center, float Radius) Round => (center, radius);

    private protected override float? Meet(Ray local, out Vector3 normal)
    {
        var distance = Shapes.MeetSphere(local, center, radius);
        normal = local.At(distance ?? 0) - center;
        return distance;
    }

    private protected override (Vector3 Point, Vector3 Out) NearestLocal(Vector3 point)
    {
        var way = point == center ? Vector3.UnitY : Vector3.Normalize(point - center);
        return (center + way * radius, way);
    }
}
