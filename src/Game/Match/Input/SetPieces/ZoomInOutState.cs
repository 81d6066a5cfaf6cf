namespace HV;

/// <summary>Two fingers, or the wheel that stands for them, bring the camera closer.</summary>
internal sealed class ZoomInOutState(SlideInput input) : SlideState(input)
{
    private float? before;

    public override void Enter()
    {
        before = null;
        Update();
    }

    public override SlideState Update()
    {
        if (!Input.ValidInput || Input.TouchCount < 2) return Input.Waiting;
        var wheel = Platform.Input.Axis("Mouse ScrollWheel");
        if (wheel != 0)
        {
            CameraSetting.Instance?.AdjustCameraHeight(-wheel);
            return this;
        }
        var touches = Platform.Input.Touches;
        var distance = Vector2.Distance(touches[0].Position, touches[1].Position);
        if (before is { } old) CameraSetting.Instance?.AdjustCameraHeight((old - distance) / (Loop.Host.Window.Width * .5f));
        before = distance;
        return this;
    }
}
