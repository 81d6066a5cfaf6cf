namespace HV;

/// <summary>Lets the pitch shine through its object while the ball is behind it.</summary>
public sealed class BallGlimpse : Component
{
    private const float Margin = 20, Seconds = .15f;

    /// <summary>What is left of the object then.</summary>
    public float faint = .3f;

    private CanvasGroup group = null!;
    private TestSample match = null!;

    protected override void Start()
    {
        group = Owner.AddComponentNotExist<CanvasGroup>();
        match = Owner.GetInParents<TestSample>()!;
    }

    protected override void LateUpdate()
    {
        var step = Clock.Delta / Seconds;
        group.alpha = Math.Clamp(group.alpha + (CoversBall() ? -step : step), faint, 1);
    }

    private bool CoversBall()
    {
        if (Camera.Main is not { } camera) return false;
        var seen = camera.ToScreen(match.Ball.Position);
        var (ball, box) = (Owner.Rect.ToLocal(new Vector2(seen.X, seen.Y)), Owner.Rect.Rect);
        return ball.X > box.X - Margin && ball.X < box.Max.X + Margin && ball.Y > box.Y - Margin && ball.Y < box.Max.Y + Margin;
    }
}
