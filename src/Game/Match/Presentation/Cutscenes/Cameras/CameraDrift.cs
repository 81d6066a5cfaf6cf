namespace HV;

/// <summary>Keeps a shot alive: its virtual camera creeps round what it looks at.</summary>
public sealed class CameraDrift : Component
{
    /// <summary>Metres a second, to the right and towards its target.</summary>
    public Vector2 speed;

    protected override void Update()
    {
        if (Get<VirtualCamera>()?.lookAt is not { } target) return;
        var ahead = Ground.Towards(Transform.Position, target.Position);
        var way = ahead.Turned(90) * speed.X + ahead * speed.Y;
        Transform.Position = Ground.BeforeTheStands(Transform.Position + way * Clock.Delta);
    }
}
