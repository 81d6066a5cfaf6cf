namespace Platform;

/// <summary>Rotations in degrees: about z first, then x, then y.</summary>
public static class Turn
{
    private const float Degree = MathF.PI / 180;

    public static Quaternion Euler(float x, float y, float z) => Quaternion.CreateFromYawPitchRoll(y * Degree, x * Degree, z * Degree);
    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);
    public static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Degree);

    /// <summary>The angles of a rotation, each from 0 up to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(Quaternion.Normalize(q));
        // rows are the turned axes; m32 = -sin(x)
        var sine = Math.Clamp(-m.M32, -1f, 1f);
        float x = MathF.Asin(sine), y, z;
        if (MathF.Abs(sine) < .99999f)
        {
            y = MathF.Atan2(m.M31, m.M33);
            z = MathF.Atan2(m.M12, m.M22);
        }
        else
        {
            y = MathF.Atan2(-m.M13, m.M11);
            z = 0;
        }
        return new Vector3(Whole(x), Whole(y), Whole(z));
    }

    /// <summary>The rotation whose forward axis is this direction and whose up axis leans towards <paramref name="up"/>.</summary>
    public static Quaternion LookAlong(Vector3 forward, Vector3? up = null)
    {
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var f = Vector3.Normalize(forward);
        var side = Vector3.Cross(up ?? Vector3.UnitY, f);
        if (side.LengthSquared() < 1e-10f) side = Vector3.Cross(MathF.Abs(f.Y) > .9f ? Vector3.UnitZ * -MathF.Sign(f.Y) : Vector3.UnitY, f);
        side = Vector3.Normalize(side);
        var top = Vector3.Cross(f, side);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            side.X, side.Y, side.Z, 0, top.X, top.Y, top.Z, 0, f.X, f.Y, f.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shortest rotation that brings one direction onto another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        var dot = Vector3.Dot(from, to);
        if (dot < -.99999f)
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(from, MathF.Abs(from.X) < .9f ? Vector3.UnitX : Vector3.UnitY)), MathF.PI);
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    /// <summary>Degrees between two rotations.</summary>
    public static float Angle(Quaternion a, Quaternion b) =>
        2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(a, b)), 0f, 1f)) / Degree;

    private static float Whole(float radians)
    {
        var d = radians / Degree;
        return d < -1e-4f ? d + 360 : MathF.Max(0, d);
    }
}
