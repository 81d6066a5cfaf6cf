namespace HV;

/// <summary>Tells when its object appears and disappears.</summary>
public sealed class DetectEnableEvent : Component
{
    public event Action<bool>? EnableChanged;

    protected override void OnEnable() => EnableChanged?.Invoke(true);
    protected override void OnDisable() => EnableChanged?.Invoke(false);
}
