namespace HV;

/// <summary>No finger means anything yet.</summary>
internal sealed class WaitingInputState : SlideState
{
    /// <summary>A touch nearer to the ball than this part of the window's width and height means the ball.</summary>
    private const int BallShare = 20;

    protected override Type Follow()
    {
        if (!Input.ValidInput) return Id;
        var window = Loop.Host.Window;
        var near = Vector2.Distance(Input.Touch.Position, Input.BallOnScreen) <= (window.Width + window.Height) / BallShare;
        // one that lay there before is decided when it moves away from the ball
        if (Input.Touch.Phase != TouchPhase.Began && (near || Input.Touch.Phase != TouchPhase.Moved)) return Id;
        return Input.TouchCount > 1 ? typeof(ZoomInOutState) : near ? typeof(KickBallState) : typeof(SlideCameraState);
    }
}
