namespace Platform;

/// <summary>What an animator plays.</summary>
/// <param name="Normalized">Progress; the whole part counts the rounds that are over.</param>
/// <param name="Length">Seconds of one round.</param>
public readonly record struct StateInfo(string Name, float Normalized, float Length, bool Loop);
