namespace Platform;

/// <summary>Moves the camera on its object to the virtual camera that counts; while there is none it leaves the camera alone.</summary>
[Order(100)]
public sealed class CameraBrain : Component
{
    public CameraBlend Blend { get; set; }
}
