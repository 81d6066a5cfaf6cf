namespace HV;

/// <summary>Where the match camera hangs and how far it may go; each of the limits holds for the near, the middle and the far camera.</summary>
internal sealed record CameraLayout(Vector3 Offset, Vector3 Rotation, float[] XMin, float[] XMax, float[] ZMin, float[] ZMax)
{
    private static readonly CameraLayout Parallel = new(new(0, 25, -55), new(25, 0, 0), [-50, -45, -40], [50, 45, 40], [-60, -67.5f, -75], [-5, -25, -45]);
    private static readonly CameraLayout Vertical = new(new(-40, 20, 0), new(30, 90, 0), [-75, -75, -75], [15, 15, 15], [-25, -25, -25], [25, 25, 25]);

    /// <summary>The layout of a mode at a distance from 0 to 1, with its angle of view.</summary>
    public static (CameraLayout Layout, float Fov) At(MatchCameraMode mode, float distance)
    {
        var (layout, fov, height, pitch) = mode == MatchCameraMode.Parallel
            ? (Parallel, 20 + 10 * distance, 20 + 5 * distance, 17 + 6 * distance)
            : (Vertical, 30 + 8 * distance, 15 + 5 * distance, 20 + 6 * distance);
        return (layout with { Offset = layout.Offset with { Y = height }, Rotation = layout.Rotation with { X = MathF.Max(pitch, 19) } }, fov);
    }

    public Vector3 Clamp(Vector3 place, int type) => new(Math.Clamp(place.X, XMin[type], XMax[type]), place.Y, Math.Clamp(place.Z, ZMin[type], ZMax[type]));
}
