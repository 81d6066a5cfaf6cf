namespace Platform;

/// <summary>
/// A character as it is drawn. <paramref name="Place"/> is its origin on the baseline: x from the start of its line,
/// y from the top of the text, upwards. <paramref name="Index"/> is the character it stands for.
/// </summary>
public readonly record struct Glyph(Font Font, uint Id, Vector2 Place, float Size, Color? Color, int Index, float Advance, bool RightToLeft);
