namespace HV;

/// <summary>Where the match camera hangs and how far it may go; each of the limits holds for the near, the middle and the far camera.</summary>
internal sealed record CameraLayout(MatchCameraMode Mode, Vector3 Offset, Vector3 Rotation, float[] XMin, float[] XMax, float[] ZMin, float[] ZMax)
{
    private static readonly CameraLayout Parallel = new(MatchCameraMode.Parallel, Offset: new(0, 25, -55), Rotation: new(25, 0, 0),
        XMin: [-50, -45, -40], XMax: [50, 45, 40], ZMin: [-60, -67.5f, -75], ZMax: [-5, -25, -45]);

    private static readonly CameraLayout Vertical = new(MatchCameraMode.Vertical, Offset: new(-40, 20, 0), Rotation: new(30, 90, 0),
        XMin: [-75, -75, -75], XMax: [15, 15, 15], ZMin: [-25, -25, -25], ZMax: [25, 25, 25]);

    public static CameraLayout Of(MatchCameraMode mode) => mode == MatchCameraMode.Parallel ? Parallel : Vertical;

    /// <summary>This layout at a distance from 0 to 1, with its angle of view.</summary>
    public (CameraLayout Layout, float Fov) At(float distance)
    {
        var (fov, height, pitch) = Mode == MatchCameraMode.Parallel
            ? (20 + 10 * distance, 20 + 5 * distance, 17 + 6 * distance)
            : (30 + 8 * distance, 15 + 5 * distance, 20 + 6 * distance);
        return (this with { Offset = Offset with { Y = height }, Rotation = Rotation with { X = MathF.Max(pitch, 19) } }, fov);
    }

    public Vector3 Clamp(Vector3 place, int type) => new(Math.Clamp(place.X, XMin[type], XMax[type]), place.Y, Math.Clamp(place.Z, ZMin[type], ZMax[type]));
}
