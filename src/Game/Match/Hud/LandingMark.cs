namespace HV;

/// <summary>Shows where a high ball comes down, and closes once it has: an old sign would puzzle.</summary>
public sealed class LandingMark : Component
{
    private const float Seconds = .3f, Low = .5f;

    /// <summary>A ball that is blocked never rises, and one that is caught or leaves the pitch may never come down.</summary>
    private const float LatestRise = .6f, LongestFlight = 3.5f;

    private Transform ball = null!;
    private Vector3 place;
    private bool flying, down;
    private float size, age;

    protected override void Start() => ball = Owner.GetInParents<TestSample>()!.Ball;

    protected override void LateUpdate()
    {
        if (Transform.Position != place) (place, flying, down, size, age) = (Transform.Position, false, false, 1, 0);
        age += Clock.Delta;
        flying |= ball.Position.Y > Low;
        down |= flying ? ball.Position.Y < Low || age > LongestFlight : age > LatestRise;
        if (down) size = MathF.Max(0, size - Clock.Delta / Seconds);
        Transform.LocalScale = new Vector3(size, 1, size);
    }
}
