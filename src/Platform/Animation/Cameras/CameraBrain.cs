namespace Platform;

/// <summary>Moves the camera on its object to the virtual camera that counts; while there is none it leaves the camera alone.</summary>
[Order(100)]
public sealed class CameraBrain : Component
{
    private VirtualCamera? live;
    private CameraView from;
    private float passed;

    /// <summary>How the view changes from one virtual camera to the next; the first one cuts.</summary>
    public CameraBlend Blend { get; set; }

    protected internal override void OnDisable() => live = null;

    protected internal override void LateUpdate()
    {
        var next = VirtualCamera.Live;
        if (next != live) Change(next);
        if (live == null || Get<Camera>() is not { } camera) return;
        passed += Clock.Delta;
        var screen = camera.target ?? FramePicture.Screen;
        var view = live.Look((float)screen.Width / screen.Height);
        var part = passed < Blend.Seconds ? passed / Blend.Seconds : 1;
        if (part < 1) view = CameraView.Between(from, view, part * part * (3 - 2 * part));
        (Transform.Position, Transform.Rotation, camera.fov) = (view.Place, view.Turn, view.Fov);
    }

    private void Change(VirtualCamera? next)
    {
        from = new(Transform.Position, Transform.Rotation, Get<Camera>()?.fov ?? 60);
        // the view goes on from the last one before the change
        passed = live == null ? float.PositiveInfinity : 0;
        live = next;
    }
}
