namespace Platform;

/// <summary>The ears: sounds with a place are heard from here. The one switched on last counts.</summary>
public sealed class AudioListener : Component
{
    private static readonly List<AudioListener> All = [];

    static AudioListener() => Loop.OnReset(static () => Muted = false);

    /// <summary>All sounds go on, but none is heard.</summary>
    public static bool Muted { get; set; }

    /// <summary>None when nobody listens; then only sounds without a place are heard.</summary>
    public static AudioListener? Current => All.Count > 0 ? All[^1] : null;

    protected internal override void OnEnable() => All.Add(this);
    protected internal override void OnDisable() => All.Remove(this);
}
