namespace HV;

/// <summary>A drag beside the ball turns the camera.</summary>
internal sealed class SlideCameraState : SlideState
{
    protected override Type Follow()
    {
        if (!Input.ValidInput) return typeof(WaitingInputState);
        SlideInput.OnSlideCamera(Input.Touch.Delta.X);
        return Input.Touch.Phase == TouchPhase.Ended ? typeof(WaitingInputState) : Id;
    }
}
