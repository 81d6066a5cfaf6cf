namespace Platform;

/// <summary>A finger on the screen, or the mouse with its left button held. Pixels from the bottom left.</summary>
/// <param name="Start">Where it came down.</param>
/// <param name="Delta">Moved since the last frame.</param>
public readonly record struct Touch(int Finger, Vector2 Start, Vector2 Position, Vector2 Delta, TouchPhase Phase);
