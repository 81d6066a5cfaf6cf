namespace HV;

/// <summary>No finger means anything yet.</summary>
internal sealed class WaitingInputState(SlideInput input) : SlideState(input)
{
    /// <summary>A touch nearer to the ball than this part of the window's width and height means the ball.</summary>
    private const int BallShare = 20;

    public override SlideState Update()
    {
        if (!Input.ValidInput) return this;
        var window = Loop.Host.Window;
        var near = Vector2.Distance(Input.Touch.Position, Input.BallOnScreen) <= (window.Width + window.Height) / BallShare;
        // one that lay there before is decided when it moves away from the ball
        if (Input.Touch.Phase != TouchPhase.Began && (near || Input.Touch.Phase != TouchPhase.Moved)) return this;
        return Input.TouchCount > 1 ? Input.ZoomInOut : near ? Input.KickBall : Input.SlideCamera;
    }
}
