namespace Platform;

/// <summary>One line of a text: its characters, glyphs and width, and its baseline from the top of the text, upwards.</summary>
public readonly record struct TextLine(int Start, int End, int FirstGlyph, int GlyphCount, float Width, float Baseline);
