namespace HV;

/// <summary>Places of the stadium that cutscenes use, and directions on its grass.</summary>
internal static class Ground
{
    /// <summary>Where a man waits who is not to be seen.</summary>
    public static readonly Vector3 BelowThePitch = new(0, -10, 0);

    /// <summary>The doorway at the end of the tunnel.</summary>
    public static readonly Vector3 Tunnel = new(0, 0, -50);

    /// <summary>Beyond this the stands begin.</summary>
    private static readonly Vector3 Bowl = new(61, float.MaxValue, 42);

    /// <summary>Up to here there is no board, bench, goal or corner flag.</summary>
    private static readonly Vector2 Grass = new(53.5f, 38.3f);

    public static Quaternion Yaw(float degrees) => Turn.Euler(0, degrees, 0);
    public static Vector3 Flat(this Vector3 v) => v with { Y = 0 };
    public static Vector3 Turned(this Vector3 v, float degrees) => Vector3.Transform(v, Yaw(degrees));

    /// <summary>The level direction from one place to another; forward where they are the same.</summary>
    public static Vector3 Towards(Vector3 from, Vector3 to) =>
        (to - from).Flat() is var way && way.LengthSquared() > 1e-8f ? Vector3.Normalize(way) : Vector3.UnitZ;

    public static Quaternion Facing(Vector3 from, Vector3 to) => Turn.LookAlong(Towards(from, to));
    public static Vector3 BeforeTheStands(Vector3 place) => Vector3.Clamp(place, -Bowl, Bowl);

    /// <summary>Before the stands, and not behind a goal, whose frame would fill the picture.</summary>
    public static Vector3 BeforeTheGoals(Vector3 place) => BeforeTheStands(place) with { X = Math.Clamp(place.X, -Grass.X, Grass.X) };

    public static bool IsFree(Vector3 place) => MathF.Abs(place.X) <= Grass.X && MathF.Abs(place.Z) <= Grass.Y;
}
