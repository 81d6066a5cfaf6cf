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

    protected override void Start()
    {
        group = Owner.AddComponentNotExist<CanvasGroup>();
        var match = Owner.GetInParents<TestSample>()!;
        (ball, signs) = (match.Ball, match.Owner.GetInChildren<UIPlayerInfo>()!);
    }

    protected override void LateUpdate()
    {
        var step = Clock.Delta / Seconds;
        group.alpha = Math.Clamp(group.alpha + (Covers(ball) || forPlayer && CoversPlayer() ? -step : step), faint, 1);
    }

    private bool CoversPlayer()
    {
        if (!signs.edgePointer.ActiveSelf && Covers(signs.selected.Transform)) return true;
        if (!signs.PlayerName.Active) return false;
        var name = signs.PlayerName.Transform.Position;
        return Covers(Owner.Rect.ToLocal(new Vector2(name.X, name.Y)));
    }

    private bool Covers(Transform thing)
    {
        if (Camera.Main is not { } camera) return false;
        var seen = camera.ToScreen(thing.Position);
        return Covers(Owner.Rect.ToLocal(new Vector2(seen.X, seen.Y)));
    }

    private bool Covers(Vector2 at)
    {
        var box = Owner.Rect.Rect;
        return at.X > box.X - Margin && at.X < box.Max.X + Margin && at.Y > box.Y - Margin && at.Y < box.Max.Y + Margin;
    }
}
