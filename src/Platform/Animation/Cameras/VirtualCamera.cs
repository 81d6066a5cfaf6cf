namespace Platform;

/// <summary>A place from which a camera with a <see cref="CameraBrain"/> looks while this is switched on. The one switched on last counts.</summary>
public sealed class VirtualCamera : Component
{
    private static readonly List<VirtualCamera> On = [];

    /// <summary>What is kept stays within this share of the way to the picture's edge; the lens closes in again over so many seconds.</summary>
    private const float Safe = .8f, ZoomSeconds = .5f;

    private Vector3? aimed;
    private float? zoomed;

    /// <summary>Keeps beside this; without it the camera stays where its object is.</summary>
    public Transform? follow { get; set; }

    /// <summary>Looks at this; without it along its object.</summary>
    public Transform? lookAt { get; set; }

    /// <summary>From what it looks at to the middle of the picture, in the world's axes.</summary>
    public Vector3 lookOffset { get; set; }

    /// <summary>From the followed object, in that object's axes.</summary>
    public Vector3 offset { get; set; }

    /// <summary>Vertical angle of view in degrees.</summary>
    public float fov { get; set; } = 40;

    /// <summary>Seconds by which the look lags behind a moving target.</summary>
    public float damping { get; set; }

    /// <summary>Above 0 the lens zooms in from <see cref="fov"/> until so many metres of height are seen at the target.</summary>
    public float span { get; set; }

    /// <summary>A zooming lens opens as far as it must to keep these in the picture.</summary>
    public IReadOnlyList<Transform> keep { get; set; } = [];

    internal static VirtualCamera? Live => On.Count > 0 ? On[^1] : null;

    protected internal override void OnEnable()
    {
        aimed = null;
        zoomed = null;
        On.Add(this);
    }

    protected internal override void OnDisable() => On.Remove(this);

    /// <summary>The view of this frame.</summary>
    /// <param name="aspect">Width of the picture for a height of one.</param>
    internal CameraView Look(float aspect)
    {
        var place = follow == null ? Transform.Position : follow.Position + Vector3.Transform(offset, follow.Rotation);
        if (lookAt == null) return new(place, Transform.Rotation, fov);
        var target = lookAt.Position + lookOffset;
        var behind = damping > 0 && aimed is { } last ? Vector3.Lerp(last, target, 1 - MathF.Exp(-Clock.Delta / damping)) : target;
        aimed = behind;
        var turn = Turn.LookAlong(behind - place);
        var lens = span > 0 ? MathF.Min(fov, Degrees(span / 2 / Vector3.Distance(place, target))) : fov;
        lens = lookAt.Owner.Get<TargetGroup>()?.Widen(lens, place, turn, aspect) ?? lens;
        return new(place, turn, span > 0 ? Zoom(lens, place, turn, aspect) : lens);
    }

    /// <summary>The whole angle of view whose half has this tangent.</summary>
    private static float Degrees(float tangent) => MathF.Atan(tangent) * 360 / MathF.PI;

    /// <summary>Opens at once and closes in slowly, as a cameraman does.</summary>
    private float Zoom(float lens, Vector3 place, Quaternion turn, float aspect)
    {
        foreach (var kept in keep)
        {
            var seen = Vector3.Transform(kept.Position - place, Quaternion.Conjugate(turn));
            if (seen.Z <= 0) continue;
            var tangent = MathF.Max(MathF.Abs(seen.Y), MathF.Abs(seen.X) / aspect) / seen.Z;
            lens = MathF.Max(lens, MathF.Min(TargetGroup.Widest, Degrees(tangent / Safe)));
        }
        if (zoomed is { } last && last > lens) lens += (last - lens) * MathF.Exp(-Clock.Delta / ZoomSeconds);
        zoomed = lens;
        return lens;
    }
}
