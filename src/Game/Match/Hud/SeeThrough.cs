namespace HV;

/// <summary>
/// Lets the pitch shine through its object while the ball, who has it, the way of a set piece, the controlled player or his name is behind it.
/// </summary>
public sealed class SeeThrough : Component
{
    private const float Margin = 20, Seconds = .15f, HeadHeight = 1.8f;

    /// <summary>What is left of the object then.</summary>
    public float faint = .3f;

    /// <summary>Off for the player's own signs.</summary>
    public bool forPlayer = true;

    /// <summary>Off for the opponent's own name, which stands right over him.</summary>
    public bool forRival = true;

    /// <summary>On where it makes way for everybody.</summary>
    public bool forAll;

    /// <summary>On where a banner hides all or nothing of it.</summary>
    public bool forBanner;

    private CanvasGroup group = null!;
    private TestSample match = null!;
    private UIPlayerInfo signs = null!;
    private KickHint aim = null!;
    private Vector3 before;

    /// <summary>The user has to read it now, whatever is behind it.</summary>
    public bool Needed { get; set; }

    /// <summary>A banner lies over it.</summary>
    public bool Hidden { get; private set; }

    protected override void Start()
    {
        group = Owner.AddComponentNotExist<CanvasGroup>();
        match = Owner.GetInParents<TestSample>()!;
        signs = match.Owner.GetInChildren<UIPlayerInfo>()!;
        aim = match.Owner.GetInChildren<KickHint>()!;
    }

    protected override void LateUpdate()
    {
        var step = Clock.Delta / Seconds;
        Hidden = forBanner && ViewManager.Instance.GetWindow<Win_MatchEvent>(WindowID.Win_MatchEvent) is { } banner && banner.LiesOver(Owner.Rect);
        var fades = Hidden || CoversSomething(step) && !Needed;
        group.alpha = Math.Clamp(group.alpha + (fades ? -step : step), Hidden ? 0 : faint, 1);
    }

    private bool CoversSomething(float step) =>
        CoversBall(step) || (forRival && Covers(signs.Rival)) || CoversAim() || (forPlayer && CoversPlayer()) || (forAll && CoversAnybody());

    /// <summary>It is faint already when the ball gets there.</summary>
    private bool CoversBall(float step)
    {
        var (now, last) = (match.Ball.Position, before);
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

    private bool CoversAim()
    {
        const float step = 1 / 24f;
        if (!aim.Owner.Active) return false;
        for (var part = 0f; part <= 1; part += step)
            if (Covers(aim.At(part))) return true;
        return false;
    }

    private bool CoversAnybody()
    {
        foreach (var man in match.Players)
            if (man.Alive() && man.Owner.Active && Covers(man)) return true;
        return false;
    }

    private bool Covers(PlayerBoneHolder? man) =>
        man is { Transform.Position: var feet } && (Covers(feet) || Covers(feet + Vector3.UnitY * HeadHeight));

    private bool Covers(Vector3 thing)
    {
        if (Camera.Main is not { } camera) return false;
        var seen = camera.ToScreen(thing);
        return seen.Z > 0 && Covers(Owner.Rect.ToLocal(new Vector2(seen.X, seen.Y)));
    }

    private bool Covers(Vector2 at)
    {
        var box = Owner.Rect.Rect;
        return at.X > box.X - Margin && at.X < box.Max.X + Margin && at.Y > box.Y - Margin && at.Y < box.Max.Y + Margin;
    }
}
