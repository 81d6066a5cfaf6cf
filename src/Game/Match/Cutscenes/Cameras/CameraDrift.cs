namespace HV;

/// <summary>Keeps a shot alive: its virtual camera creeps round what it looks at.</summary>
public sealed class CameraDrift : Component
{
    private const float SinkSeconds = .8f;

    /// <summary>Metres a second, to the right and towards its target.</summary>
    public Vector2 speed;

    /// <summary>A camera that begins above this many metres comes down to it; at 0 it keeps its height.</summary>
    public float height;

    protected override void Update()
    {
        if (Get<VirtualCamera>()?.lookAt is not { } target) return;
        var ahead = Ground.Towards(Transform.Position, target.Position);
        var way = ahead.Turned(90) * speed.X + ahead * speed.Y;
        var place = Ground.BeforeTheStands(Transform.Position + way * Clock.Delta);
        if (height > 0) place.Y = float.Lerp(height, place.Y, MathF.Exp(-Clock.Delta / SinkSeconds));
        Transform.Position = place;
    }
}
