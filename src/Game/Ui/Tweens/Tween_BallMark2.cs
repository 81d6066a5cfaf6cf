namespace Common;

/// <summary>Turns an object about its own axis once a second.</summary>
public sealed class Tween_BallMark2 : Component
{
    protected override void Update() => Transform.LocalRotation *= Turn.Euler(0, 360 * Clock.Delta, 0);
}
