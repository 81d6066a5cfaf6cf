namespace Platform;

/// <summary>Stands in the middle of its targets; a virtual camera that looks at it keeps them all in the picture.</summary>
public sealed class TargetGroup : Component
{
    public List<CameraTarget> Targets { get; } = [];
}
