/*
 * Changes the camera's height by the wheel or by the distance between the first two touches, and
 * returns to WaitingInputState once fewer than two are left.
 */
namespace HV;

/// <summary>Two fingers, or the wheel that stands for them, bring the camera closer.</summary>
internal sealed class ZoomInOutState : SlideState
{
    private float? before;

    public override void OnEnter(Fsm<SlideInput, Type> fsm)
    {
        // A distance left from an earlier gesture would make the camera jump.
        before = null;
        Follow();
    }

    protected override Type Follow()
    {
        if (!Input.ValidInput || Input.TouchCount < 2) return typeof(WaitingInputState);
        var wheel = Platform.Input.Axis("Mouse ScrollWheel");
        if (wheel != 0)
        {
            CameraSetting.Instance?.AdjustCameraHeight(-wheel);
            return Id;
        }
        var touches = Platform.Input.Touches;
        var distance = Vector2.Distance(touches[0].Position, touches[1].Position);
        // Fingers going from 300 to 400 pixels apart in a window 1000 wide give -.2.
        if (before is { } old) CameraSetting.Instance?.AdjustCameraHeight((old - distance) / (Loop.Host.Window.Width * .5f));
        before = distance;
        return Id;
    }
}
