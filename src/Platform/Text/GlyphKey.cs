namespace Platform;

/// <summary>
/// A glyph at one size: quarters of a pixel for size and for the place between two pixels,
/// and the width of an edge around it or of its blur, also in quarters.
/// </summary>
internal readonly record struct GlyphKey(Font Font, uint Id, ushort Size, byte Phase, byte Edge, byte Blur);
