/*
 * Rasterizes the outline of one glyph into a Coverage, then widens and blurs it as its key asks.
 */
using static StbTrueTypeSharp.StbTrueType;

namespace Platform;

/// <summary>Draws glyphs at their exact size, so that small texts are as sharp as pixels allow.</summary>
internal static unsafe class GlyphRaster
{
    public static Coverage? Draw(GlyphKey key)
    {
        var font = key.Font.Outlines;
        // The key counts in quarters: Size 50 means 12.5 pixels, and Phase 1 moves the glyph right
        // by .25.
        var (scale, shift) = (key.Size / 4f / key.Font.UnitsPerEm, key.Phase / 4f);
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(font, (int)key.Id, scale, scale, shift, 0, &left, &top, &right, &bottom);
        var (width, height) = (right - left, bottom - top);
        // A glyph without ink, such as a space, has an empty box.
        if (width <= 0 || height <= 0) return null;

        var pixels = new byte[width * height];
        fixed (byte* p = pixels) stbtt_MakeGlyphBitmapSubpixel(font, p, width, height, width, scale, scale, shift, 0, (int)key.Id);
        var glyph = new Coverage(pixels, width, height, left, top);
        // Widened first, so that the blur softens the widened shape.
        if (key.Edge > 0) glyph = Spread.Widen(glyph, key.Edge / 4f);
        return key.Blur > 0 ? Spread.Blur(glyph, key.Blur / 4f) : glyph;
    }
}
