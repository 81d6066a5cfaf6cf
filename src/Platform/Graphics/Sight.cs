namespace Platform;

/// <summary>The space that a camera sees, to leave out what lies beyond.</summary>
internal readonly struct Sight
{
    private readonly Vector4 left, right, bottom, top, near, far;

    public Sight(in Matrix4x4 m)
    {
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (left, right, bottom, top, near, far) = (w + x, w - x, w + y, w - y, w + z, w - z);
    }

    public bool Meets(in Bounds b) => Meets(left, b) && Meets(right, b) && Meets(bottom, b) && Meets(top, b) && Meets(near, b) && Meets(far, b);

    private static bool Meets(Vector4 plane, in Bounds b)
    {
        // the corner that lies furthest inside decides
        var x = plane.X > 0 ? b.Max.X : b.Min.X;
        var y = plane.Y > 0 ? b.Max.Y : b.Min.Y;
        var z = plane.Z > 0 ? b.Max.Z : b.Min.Z;
        return plane.X * x + plane.Y * y + plane.Z * z + plane.W >= 0;
    }
}
