namespace Platform;

/// <summary>Characters that share typeface, span and direction, with their glyphs from left to right.</summary>
internal readonly record struct TextRun(int Start, int End, Font Font, TextSpan Span, byte Level, int FirstGlyph, int GlyphCount);
