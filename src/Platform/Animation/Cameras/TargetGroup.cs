namespace Platform;

/// <summary>Stands in the middle of its targets; a virtual camera that looks at it keeps them all in the picture.</summary>
[Order(99)]
public sealed class TargetGroup : Component
{
    // wider, people at the edges look stretched
    internal const float Widest = 75;

    public List<CameraTarget> Targets { get; } = [];

    protected internal override void OnEnable() => LateUpdate();

    protected internal override void LateUpdate()
    {
        Vector3 sum = default;
        var weight = 0f;
        foreach (var t in Targets)
        {
            if (!t.Transform.Owner.Alive()) continue;
            sum += t.Transform.Position * t.Weight;
            weight += t.Weight;
        }
        if (weight > 0) Transform.Position = sum / weight;
    }

    /// <summary>The angle of view, made wider when a target with a weight and a radius would stand out of the picture.</summary>
    internal float Widen(float fov, Vector3 eye, Quaternion turn, float aspect)
    {
        var back = Quaternion.Conjugate(turn);
        var need = MathF.Tan(fov * MathF.PI / 360);
        foreach (var t in Targets)
        {
            if (t.Weight <= 0 || t.Radius <= 0 || !t.Transform.Owner.Alive()) continue;
            var p = Vector3.Transform(t.Transform.Position - eye, back);
            if (p.Z <= t.Radius) continue;
            need = MathF.Max(need, MathF.Max(MathF.Abs(p.Y) + t.Radius, (MathF.Abs(p.X) + t.Radius) / aspect) / p.Z);
        }
        return MathF.Max(fov, MathF.Min(Widest, MathF.Atan(need) * 360 / MathF.PI));
    }
}
