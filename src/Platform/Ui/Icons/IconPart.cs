namespace Platform;

/// <summary>Lines of an icon on a grid of 24, y down, filled or drawn with a width. Parts with an own colour keep it.</summary>
internal sealed record IconPart(List<List<Vector2>> Lines, bool Filled, float Width, Color? Color);
