namespace HV;

/// <summary>Logs every frame that took too long.</summary>
public sealed class DebugDeltaTime : Component
{
    private const float Overload = .03f;

    protected override void Update()
    {
        if (Clock.Delta >= Overload) Log.Info($"overload timer {Clock.Delta:F3}");
    }
}
