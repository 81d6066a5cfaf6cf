namespace Common;

/// <summary>Spins an element clockwise while it is shown.</summary>
public sealed class Tween_Wheeling : Component
{
    /// <summary>Seconds for one turn.</summary>
    public float speed = 1;

    private Tween? tween;

    protected override void OnEnable() => tween = Transform.RotateTo(new Vector3(0, 0, -360), speed, fullTurns: true).Ease(Ease.Linear).Loop();
    protected override void OnDisable() => tween?.Kill(true);
}
