namespace Platform;

/// <summary>A place from which a camera with a <see cref="CameraBrain"/> looks while this is switched on. The one switched on last counts.</summary>
public sealed class VirtualCamera : Component
{
    /// <summary>Keeps beside this; without it the camera stays where its object is.</summary>
    public Transform? follow { get; set; }

    /// <summary>Looks at this; without it along its object.</summary>
    public Transform? lookAt { get; set; }

    /// <summary>From the followed object, in that object's axes.</summary>
    public Vector3 offset { get; set; }

    /// <summary>Vertical angle of view in degrees.</summary>
    public float fov { get; set; } = 40;
}
