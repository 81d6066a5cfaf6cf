namespace Platform;

/// <summary>A value at a time, reached along a curve from the key before. Single numbers use x, colours all four.</summary>
public readonly record struct PropertyKey(float Time, Vector4 Value, Ease Ease = Ease.Linear);
