namespace Platform;

/// <summary>
/// The touches of each frame. Everyone sees a touch begin and end: one that does both within a frame ends in the next.
/// </summary>
internal sealed class TouchList
{
    private readonly List<Touch> touches = [];
    private readonly List<int> lifted = [];
    private bool zooming;

    public IReadOnlyList<Touch> Now => touches;

    public void Move(int finger, Vector2 to)
    {
        var at = Find(finger);
        // the mouse goes on moving after its button is up, also within that frame
        if (at < 0 || touches[at].Phase == TouchPhase.Ended) return;
        var t = touches[at];
        touches[at] = t with { Position = to, Delta = t.Delta + to - t.Position, Phase = t.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved };
    }

    public void Press(int finger, Vector2 at)
    {
        EndZoom();
        var old = Find(finger);
        if (old >= 0) touches.RemoveAt(old);
        lifted.Remove(finger);
        touches.Add(new Touch(finger, at, at, Vector2.Zero, TouchPhase.Began));
    }

    public void Release(int finger)
    {
        var at = Find(finger);
        if (at < 0) return;
        if (touches[at].Phase == TouchPhase.Began) lifted.Add(finger);
        else touches[at] = touches[at] with { Phase = TouchPhase.Ended };
    }

    /// <summary>The wheel zooms as two fingers do: while nothing else touches, it stands for two that just began.</summary>
    public void Wheel(Vector2 at)
    {
        if (touches.Count > 0) return;
        zooming = true;
        touches.Add(new Touch(0, at, at, Vector2.Zero, TouchPhase.Began));
        touches.Add(new Touch(1, at, at, Vector2.Zero, TouchPhase.Began));
    }

    public void EndFrame()
    {
        EndZoom();
        for (var i = touches.Count - 1; i >= 0; i--)
        {
            var t = touches[i];
            if (t.Phase == TouchPhase.Ended) touches.RemoveAt(i);
            else touches[i] = t with { Delta = Vector2.Zero, Phase = lifted.Remove(t.Finger) ? TouchPhase.Ended : TouchPhase.Stationary };
        }
    }

    private void EndZoom()
    {
        if (zooming) touches.Clear();
        zooming = false;
    }

    private int Find(int finger)
    {
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Finger == finger) return i;
        return -1;
    }
}
