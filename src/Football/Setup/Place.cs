namespace Football;

/// <summary>A man's place in the formation: x from the own goal (-1) to the other (+1), y from right (-1) to left (+1).</summary>
internal readonly record struct Place(float X, float Y);
