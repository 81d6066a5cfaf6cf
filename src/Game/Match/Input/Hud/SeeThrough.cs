namespace HV;

/// <summary>Lets the pitch shine through its object while the ball or the controlled player is behind it.</summary>
public sealed class SeeThrough : Component
{
    private const float Margin = 20, Seconds = .15f;

    /// <summary>What is left of the object then.</summary>
    public float faint = .3f;

    private CanvasGroup group = null!;
    private Transform ball = null!, ring = null!;

    protected override void Start()
    {
        group = Owner.AddComponentNotExist<CanvasGroup>();
        var match = Owner.GetInParents<TestSample>()!;
        (ball, ring) = (match.Ball, match.Owner.GetInChildren<UIPlayerInfo>()!.selected.Transform);
    }

    protected override void LateUpdate()
    {
        var step = Clock.Delta / Seconds;
        group.alpha = Math.Clamp(group.alpha + (Covers(ball) || Covers(ring) ? -step : step), faint, 1);
    }

    private bool Covers(Transform thing)
    {
        if (Camera.Main is not { } camera) return false;
        var seen = camera.ToScreen(thing.Position);
        var (at, box) = (Owner.Rect.ToLocal(new Vector2(seen.X, seen.Y)), Owner.Rect.Rect);
        return at.X > box.X - Margin && at.X < box.Max.X + Margin && at.Y > box.Y - Margin && at.Y < box.Max.Y + Margin;
    }
}
