namespace Platform;

/// <summary>Calls a public method without arguments on the animated object's components when the clip passes this time.</summary>
public readonly record struct ClipEvent(float Time, string Method);
