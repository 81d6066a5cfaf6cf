namespace HV;

/// <summary>Shows where a high ball comes down, and closes once it has, or once somebody plays it: an old sign would puzzle.</summary>
public sealed class LandingMark : Component
{
    private const float Seconds = .3f, Low = .5f;

    /// <summary>A ball that is blocked never rises, and one that is caught or leaves the pitch may never come down.</summary>
    private const float LatestRise = .6f, LongestFlight = 6;

    /// <summary>Metres by which a ball may be farther from the place than it has been. On its way there it only comes nearer.</summary>
    private const float Aside = .5f;

    private Vector3 place;
    private bool flying, down;
    private float size, age, nearest;

    internal Transform Ball { get; set; } = null!;

    /// <summary>Somebody has played the ball or holds it.</summary>
    public void Close() => down = true;

    protected override void Start() => Ball ??= Owner.GetInParents<TestSample>()!.Ball;

    protected override void LateUpdate()
    {
        if (Transform.Position != place) (place, flying, down, size, age, nearest) = (Transform.Position, false, false, 1, 0, float.MaxValue);
        age += Clock.Delta;
        var way = ((Ball.Position - place) with { Y = 0 }).Length();
        nearest = MathF.Min(nearest, way);
        flying |= Ball.Position.Y > Low;
        down |= flying ? Ball.Position.Y < Low || way > nearest + Aside || age > LongestFlight : age > LatestRise;
        if (down) size = MathF.Max(0, size - Clock.Delta / Seconds);
        Transform.LocalScale = new Vector3(size, 1, size);
    }
}
