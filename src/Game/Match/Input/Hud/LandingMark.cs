namespace HV;

/// <summary>Shows where a high ball comes down, and closes once it has: an old sign would puzzle.</summary>
public sealed class LandingMark : Component
{
    private const float Seconds = .3f, Low = .5f;

    private Transform ball = null!;
    private Vector3 place;
    private bool flying, down;
    private float size;

    protected override void Start() => ball = Owner.GetInParents<TestSample>()!.Ball;

    protected override void LateUpdate()
    {
        if (Transform.Position != place) (place, flying, down, size) = (Transform.Position, false, false, 1);
        flying |= ball.Position.Y > Low;
        down |= flying && ball.Position.Y < Low;
        if (down) size = MathF.Max(0, size - Clock.Delta / Seconds);
        Transform.LocalScale = new Vector3(size, 1, size);
    }
}
