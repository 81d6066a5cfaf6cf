namespace Platform;

/// <summary>Where rays meet simple shapes and which of their points lie nearest. Distances count lengths of the ray's direction.</summary>
internal static class Shapes
{
    public static float? MeetSphere(Ray ray, Vector3 center, float radius)
    {
        var way = ray.Origin - center;
        return Enter(ray.Direction.LengthSquared(), Vector3.Dot(way, ray.Direction), way.LengthSquared() - radius * radius);
    }

    /// <summary>The side of a round rod, without its ends.</summary>
    public static float? MeetRod(Ray ray, Vector3 from, Vector3 to, float radius)
    {
        var axis = to - from;
        var length = axis.LengthSquared();
        if (length == 0) return null;
        // everything seen along the rod
        var way = ray.Origin - from;
        var (d, w) = (ray.Direction - axis * (Vector3.Dot(ray.Direction, axis) / length), way - axis * (Vector3.Dot(way, axis) / length));
        if (Enter(d.LengthSquared(), Vector3.Dot(w, d), w.LengthSquared() - radius * radius) is not { } distance) return null;
        return Vector3.Dot(ray.At(distance) - from, axis) / length is >= 0 and <= 1 ? distance : null;
    }

    public static float? MeetTriangle(Ray ray, Vector3 a, Vector3 b, Vector3 c)
    {
        var (ab, ac) = (b - a, c - a);
        var p = Vector3.Cross(ray.Direction, ac);
        var facing = Vector3.Dot(ab, p);
        if (facing <= 0) return null;
        var way = ray.Origin - a;
        var u = Vector3.Dot(way, p);
        var q = Vector3.Cross(way, ab);
        var v = Vector3.Dot(ray.Direction, q);
        if (u < 0 || v < 0 || u + v > facing) return null;
        return Vector3.Dot(ac, q) / facing is >= 0 and var distance ? distance : null;
    }

    public static Vector3 OnLine(Vector3 point, Vector3 from, Vector3 to)
    {
        var axis = to - from;
        var length = axis.LengthSquared();
        return length == 0 ? from : from + axis * Math.Clamp(Vector3.Dot(point - from, axis) / length, 0, 1);
    }

    public static Vector3 OnTriangle(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        var size = normal.LengthSquared();
        if (size > 0)
        {
            var flat = point - normal * (Vector3.Dot(point - a, normal) / size);
            if (Left(a, b) && Left(b, c) && Left(c, a)) return flat;

            bool Left(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, flat - from), normal) >= 0;
        }
        var (x, y, z) = (OnLine(point, a, b), OnLine(point, b, c), OnLine(point, c, a));
        var (dx, dy, dz) = (Vector3.DistanceSquared(point, x), Vector3.DistanceSquared(point, y), Vector3.DistanceSquared(point, z));
        return dx <= dy && dx <= dz ? x : dy <= dz ? y : z;
    }

    /// <summary>The smaller solution of a t² + 2 b t + c = 0, if the way begins outside.</summary>
    private static float? Enter(float a, float b, float c)
    {
        var root = b * b - a * c;
        if (a == 0 || c < 0 || root < 0 || b > 0) return null;
        return (-b - MathF.Sqrt(root)) / a;
    }
}
