namespace HV;

/// <summary>A drag beside the ball turns the camera.</summary>
internal sealed class SlideCameraState : SlideState
{
    protected override Type Follow()
    {
        if (!Input.ValidInput) return typeof(WaitingInputState);
        // a hand that is already on the stick's place waits for play to go on
        if (!Input.Kicked) SlideInput.OnSlideCamera(Input.Touch.Delta.X);
        return Input.Touch.Phase == TouchPhase.Ended ? typeof(WaitingInputState) : Id;
    }
}
