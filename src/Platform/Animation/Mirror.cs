namespace Platform;

/// <summary>The other side of the plane between left and right.</summary>
internal static class Mirror
{
    public static Vector3 Of(Vector3 v) => v with { X = -v.X };
    public static Quaternion Of(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);
}
