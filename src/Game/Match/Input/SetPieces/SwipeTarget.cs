namespace HV;

/// <summary>What a swipe aims at.</summary>
/// <param name="Ground">The grass below or behind it.</param>
internal readonly record struct SwipeTarget(Vector3 Point, Vector3? Ground, bool Shot);
