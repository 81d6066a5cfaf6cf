namespace Platform;

/// <summary>A place from which a camera with a <see cref="CameraBrain"/> looks while this is switched on. The one switched on last counts.</summary>
public sealed class VirtualCamera : Component
{
    private static readonly List<VirtualCamera> On = [];

    private Vector3? aimed;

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

    internal static VirtualCamera? Live => On.Count > 0 ? On[^1] : null;

    protected internal override void OnEnable()
    {
        aimed = null;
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
        return new(place, turn, lookAt.Owner.Get<TargetGroup>()?.Widen(fov, place, turn, aspect) ?? fov);
    }
}
