/*
 * Turns text into filled shapes from the glyph outlines of a font file. Each sets the letters side
 * by side and Outline and Bow make polygons of one glyph, then Write, Fit and Round move the
 * results into place. Lengths count in heights of a capital H until a caller scales them. Write,
 * Fit and Round read the last letter, so an empty text throws.
 */
using System.Numerics;
using StbTrueTypeSharp;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>Texts as areas, in the interface's heaviest face.</summary>
internal static class Letters
{
    private const int Line = 2, Curve = 3;

    private static readonly byte[] File = System.IO.File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Fonts", "OpenSans_Condensed-ExtraBold.ttf"));

    /// <summary>Begins at the origin and stands on it; capitals are one unit high.</summary>
    public static (Shape Shape, float Width) Write(string text, float spacing = 0)
    {
        var parts = new List<(Shape Shape, float At, float Width)>();
        foreach (var letter in Each(text, spacing)) parts.Add(letter);
        // The width ends with the last letter's advance, so the spacing that Each adds after it
        // doesn't count.
        return (Shape.Join(parts.Select(static p => p.Shape.Moved(Matrix3x2.CreateTranslation(p.At, 0)))), parts[^1].At + parts[^1].Width);
    }

    /// <summary>Fills a box, as high as it or as wide.</summary>
    public static Shape Fit(string text, Vector2 centre, Vector2 box)
    {
        var (shape, width) = Write(text);
        var size = MathF.Min(box.Y, box.X / width);
        // Capitals reach from -1 to 0, as y runs down, so half a unit down centres them before
        // scaling. A width of 2 in a box of 14 by 14 gives a size of min(14, 7) = 7.
        return shape.Moved(Matrix3x2.CreateTranslation(-width / 2, .5f) * Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(centre));
    }

    /// <summary>Runs round a circle, its middle at the top or, with <paramref name="below"/>, at the bottom.</summary>
    /// <param name="radius">Of the line on which the letters stand.</param>
    /// <param name="widest">Greatest angle that the text may fill.</param>
    public static Shape Round(string text, Vector2 centre, float radius, float size, float widest, bool below = false)
    {
        const float spacing = .12f;
        var letters = Each(text, spacing).ToArray();
        var width = letters[^1].At + letters[^1].Width;
        // Narrows the letters but keeps their height. With radius 40 and widest 1.5 the arc is 60
        // long, so a text of 80 is squeezed to .75.
        var squeeze = MathF.Min(1, widest * radius / (width * size));
        return Shape.Join(letters.Select(l =>
        {
            var angle = (l.At + l.Width / 2 - width / 2) * size * squeeze / radius;
            return l.Shape.Moved(
                Matrix3x2.CreateTranslation(-l.Width / 2, 0) * Matrix3x2.CreateScale(size * squeeze, size)
                * Matrix3x2.CreateTranslation(0, below ? radius : -radius) * Matrix3x2.CreateRotation(below ? -angle : angle)
                * Matrix3x2.CreateTranslation(centre));
        }));
    }

    private static unsafe List<(Shape Shape, float At, float Width)> Each(string text, float spacing)
    {
        var font = new StbTrueType.stbtt_fontinfo();
        var letters = new List<(Shape, float, float)>();
        // The font info keeps a raw pointer into the array, so each call that uses it, Outline's
        // too, must stay inside this block.
        fixed (byte* data = File)
        {
            StbTrueType.stbtt_InitFont(font, data, 0);
            int x0, y0, x1, capitals;
            StbTrueType.stbtt_GetCodepointBox(font, 'H', &x0, &y0, &x1, &capitals);
            var at = 0f;
            foreach (var c in text)
            {
                int advance, bearing;
                StbTrueType.stbtt_GetCodepointHMetrics(font, c, &advance, &bearing);
                var width = advance / (float)capitals;
                letters.Add((Outline(font, c, 1f / capitals), at, width));
                at += width + spacing;
            }
        }
        return letters;
    }

    private static unsafe Shape Outline(StbTrueType.stbtt_fontinfo font, char c, float scale)
    {
        StbTrueType.stbtt_vertex* points;
        var count = StbTrueType.stbtt_GetCodepointShape(font, c, &points);
        var lines = new List<List<Vector2>>();
        for (var i = 0; i < count; i++)
        {
            var p = points[i];
            var to = new Vector2(p.x, -p.y) * scale;
            // A move starts a new line. A blank has no points, gives a shape without lines and
            // counts by its advance only.
            if (p.type is not (Line or Curve)) lines.Add([to]);
            else if (p.type == Line) lines[^1].Add(to);
            else Bow(lines[^1], new Vector2(p.cx, -p.cy) * scale, to);
        }
        StbTrueType.stbtt_FreeShape(font, points);
        return new Shape([.. lines.Select(static l => l.ToArray())]);
    }

    private static void Bow(List<Vector2> line, Vector2 bend, Vector2 end)
    {
        const int steps = 5;
        var from = line[^1];
        for (var i = 1; i <= steps; i++)
        {
            var t = i / (float)steps;
            // From (0,0) over (5,0) to (5,5), t = .4 blends (2,0) and (5,2) into (3.2,.8).
            line.Add(Vector2.Lerp(Vector2.Lerp(from, bend, t), Vector2.Lerp(bend, end, t), t));
        }
    }
}
