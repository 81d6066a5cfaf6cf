/*
 * Follow collects the finger's path while it is down and shows a hint for the spot under it. On
 * lifting, Aimed turns that spot into a target, and HitTest either refuses it or sends the kick,
 * with the curl taken from the path. Both outcomes lead back to WaitingInputState. The path is
 * emptied on entering and leaving, so one swipe can't bend the next.
 */
namespace HV;

/// <summary>A swipe that began at the ball becomes a kick when the finger is lifted.</summary>
internal sealed class KickBallState : SlideState
{
    /// <summary>A finger lifted nearer to the ball than this part of the window's width and height did not swipe.</summary>
    private const int TapShare = 25;
    private const float ShortestSwipe = 1.5f, NearMate = 10, Sight = 1000;

    private readonly List<Vector2> gestures = [];
    private readonly List<Hit> hits = [];

    public override void OnEnter(Fsm<SlideInput, Type> fsm)
    {
        gestures.Clear();
        Input._touchTrack.SetActive(true);
    }

    public override void OnLeave(Fsm<SlideInput, Type> fsm, bool isShutdown)
    {
        gestures.Clear();
        Input._touchTrack.SetActive(false);
    }

    protected override Type Follow()
    {
        // Input that becomes invalid during the swipe drops it without a kick.
        if (!Input.ValidInput) return typeof(WaitingInputState);
        var touch = Input.Touch;
        if (touch.Phase != TouchPhase.Ended)
        {
            // Repeated positions are skipped, so a resting finger adds no points to the path.
            if (touch.Phase == TouchPhase.Moved && (gestures.Count == 0 || gestures[^1] != touch.Position)) gestures.Add(touch.Position);
            if (Aimed(touch.Position) is { } now) Input.ShowHint(now.Point, now.Shot, Swipe.GetArcNormalizedAngle(gestures));
            return Id;
        }
        if (Aimed(touch.Position) is { } target) HitTest(target, touch.Position);
        return typeof(WaitingInputState);
    }

    /// <summary>What lies under a point of the window: a goal before a team-mate before the grass.</summary>
    private SwipeTarget? Aimed(Vector2 point)
    {
        if (CameraSetting.ControlCamera is not { } camera) return null;
        Physics.Ray(camera.ToRay(point), Sight, -1, hits);
        Vector3? mate = null, ground = null;
        foreach (var hit in hits)
        {
            // A goal ends the search at once, and carries the ground point if the grass came
            // earlier among the hits.
            if (hit.Object.Name is "myGoal" or "oppGoal" && !Input.LooksThrough(hit.Point, camera)) return new SwipeTarget(hit.Point, ground, true);
            if (hit.Object.Name == "ground") ground = hit.Point;
            else if (mate == null && hit.Object.Name.Contains(Input.MatePrefix, StringComparison.Ordinal)) mate = hit.Point;
        }
        // A mate hit at height 1.2 gives a target on the grass when 8 metres from the ball, but
        // keeps 1.2 when 15 metres away.
        if (mate is { } man) return new SwipeTarget(Vector3.Distance(Input.Ball, man) < NearMate ? man with { Y = 0 } : man, ground, false);
        return ground is { } grass ? new SwipeTarget(grass, ground, Input.IsInGoalMouth(grass)) : null;
    }

    private void HitTest(SwipeTarget target, Vector2 lifted)
    {
        // Measured along the grass where possible, because the point on a mate or goal may lie
        // above it.
        var offset = (target.Ground ?? target.Point) - Input.Ball;
        offset.Y = 0;
        var window = Loop.Host.Window;
        // In a window of 1920 by 1080 this is 3000 / 25 = 120 pixels.
        var tapped = Vector2.Distance(lifted, Input.BallOnScreen) < (window.Width + window.Height) / TapShare;
        // A tap is refused if it is also short on the pitch; a goal kick outside the sector is
        // refused however long it is.
        if (tapped && offset.Length() < ShortestSwipe || Input.IsGoalKick && GoalKickArea.AngleTest(offset, Input.Ball.X))
        {
            if (Input.IsGoalKick) Input._slideArea.StartBlink();
            Log.Info($"Input blink 2, offset.magnitude: {offset.Length()}");
            return;
        }
        Input.Kick(target.Point, target.Shot, Swipe.GetArcNormalizedAngle(gestures));
    }
}
