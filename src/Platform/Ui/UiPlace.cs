namespace Platform;

/// <summary>Takes points of a widget to pixels of the window.</summary>
internal readonly struct UiPlace
{
    private readonly Vector2 x, y, origin;

    public UiPlace(in Matrix4x4 world, float canvasScale)
    {
        x = new Vector2(world.M11, world.M12);
        y = new Vector2(world.M21, world.M22);
        origin = new Vector2(world.M41, world.M42);
        TextScale = canvasScale * Steady(x.Length() / canvasScale);
        Straight = MathF.Abs(x.Y) < 1e-4f && MathF.Abs(y.X) < 1e-4f && MathF.Abs(x.X - TextScale) < 1e-3f && MathF.Abs(y.Y - TextScale) < 1e-3f;
    }

    /// <summary>Neither turned nor between two sizes: edges and letters stand on whole pixels.</summary>
    public bool Straight { get; }

    /// <summary>Pixels for a unit at which letters are drawn; in motion they are stretched from there.</summary>
    public float TextScale { get; }

    /// <summary>Pixels for a unit.</summary>
    public float Scale => x.Length();

    public Vector2 ToPixels(Vector2 p) => x * p.X + y * p.Y + origin;

    // letters would swim if they were drawn anew at each size of a motion
    private static float Steady(float ratio) => ratio switch
    {
        <= .25f => .25f,
        <= .5f => .5f,
        <= 1.3f => 1,
        _ => MathF.Ceiling(ratio * 2 - .1f) / 2,
    };
}
