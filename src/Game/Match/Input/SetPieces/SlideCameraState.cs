namespace HV;

/// <summary>A drag beside the ball turns the camera.</summary>
internal sealed class SlideCameraState(SlideInput input) : SlideState(input)
{
    public override SlideState Update()
    {
        if (!Input.ValidInput) return Input.Waiting;
        SlideInput.OnSlideCamera(Input.Touch.Delta.X);
        return Input.Touch.Phase == TouchPhase.Ended ? Input.Waiting : this;
    }
}
