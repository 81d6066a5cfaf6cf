namespace HV;

/// <summary>Lets the pitch shine through its object while the ball, the controlled player or his name is behind it.</summary>
public sealed class SeeThrough : Component
{
    private const float Margin = 20, Seconds = .15f;

    /// <summary>What is left of the object then.</summary>
    public float faint = .3f;

    /// <summary>Off for the player's own signs.</summary>
    public bool forPlayer = true;

    private CanvasGroup group = null!;
    private Transform ball = null!;
    private UIPlayerInfo signs = null!;
    private Vector3 before;

    protected override void Start()
    {
        group = Owner.AddComponentNotExist<CanvasGroup>();
        var match = Owner.GetInParents<TestSample>()!;
        (ball, signs) = (match.Ball, match.Owner.GetInChildren<UIPlayerInfo>()!);
    }

    protected override void LateUpdate()
    {
        var step = Clock.Delta / Seconds;
        group.alpha = Math.Clamp(group.alpha + (CoversBall(step) || forPlayer && CoversPlayer() ? -step : step), faint, 1);
    }

    /// <summary>It is faint already when the ball gets there.</summary>
    private bool CoversBall(float step)
    {
        var (now, last) = (ball.Position, before);
        before = now;
        return Covers(now) || step > 0 && Covers(now + (now - last) / step);
    }

    private bool CoversPlayer()
    {
        if (!signs.edgePointer.ActiveSelf && Covers(signs.selected.Transform.Position)) return true;
        if (!signs.PlayerName.Active) return false;
        var name = signs.PlayerName.Transform.Position;
        return Covers(Owner.Rect.ToLocal(new Vector2(name.X, name.Y)));
    }

    private bool Covers(Vector3 thing)
    {
        if (Camera.Main is not { } camera) return false;
        var seen = camera.ToScreen(thing);
        return Covers(Owner.Rect.ToLocal(new Vector2(seen.X, seen.Y)));
    }

    private bool Covers(Vector2 at)
    {
        var box = Owner.Rect.Rect;
        return at.X > box.X - Margin && at.X < box.Max.X + Margin && at.Y > box.Y - Margin && at.Y < box.Max.Y + Margin;
    }
}
