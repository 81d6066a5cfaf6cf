using StbTrueTypeSharp;

namespace ContentBuilder.Stadium;

/// <summary>A line of text as coverage from 0 to 1; nothing outside.</summary>
internal sealed class Lettering
{
    private static readonly byte[] File = System.IO.File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Fonts", "OpenSans-ExtraBold.ttf"));

    private readonly byte[] coverage;

    private Lettering(int width, int height)
    {
        (Width, Height) = (width, height);
        coverage = new byte[width * height];
    }

    public int Width { get; }
    public int Height { get; }

    public float this[int x, int y] => x >= 0 && y >= 0 && x < Width && y < Height ? coverage[y * Width + x] / 255f : 0;

    /// <summary>The same for a box in whose middle the line stands.</summary>
    public float In(int width, int height, int x, int y) => this[x - (width - Width) / 2, y - (height - Height) / 2];

    /// <summary>As high as allowed, or lower if it would get too wide.</summary>
    public static unsafe Lettering Draw(string text, int mostWidth, float capitals)
    {
        var font = new StbTrueType.stbtt_fontinfo();
        fixed (byte* data = File)
        {
            StbTrueType.stbtt_InitFont(font, data, 0);
            int x0, y0, x1, y1;
            StbTrueType.stbtt_GetCodepointBox(font, 'H', &x0, &y0, &x1, &y1);
            var scale = Math.Min(capitals / y1, mostWidth / (float)Advance(font, text));
            var below = (int)(capitals * .35f);
            var line = new Lettering((int)(Advance(font, text) * scale) + 4, (int)(y1 * scale) + 2 * below);
            var at = 2f;
            foreach (var c in text)
            {
                line.Stamp(font, c, at, below + y1 * scale, scale);
                at += Advance(font, c.ToString()) * scale;
            }
            return line;
        }
    }

    private unsafe void Stamp(StbTrueType.stbtt_fontinfo font, char c, float x, float baseline, float scale)
    {
        int width, height, left, top;
        var cell = StbTrueType.stbtt_GetCodepointBitmap(font, scale, scale, c, &width, &height, &left, &top);
        for (var v = 0; v < height; v++)
        {
            for (var u = 0; u < width; u++)
            {
                var (px, py) = ((int)x + left + u, (int)baseline + top + v);
                if (px >= 0 && py >= 0 && px < Width && py < Height) coverage[py * Width + px] = Math.Max(coverage[py * Width + px], cell[v * width + u]);
            }
        }
        StbTrueType.stbtt_FreeBitmap(cell, null);
    }

    private static unsafe int Advance(StbTrueType.stbtt_fontinfo font, string text)
    {
        var sum = 0;
        foreach (var c in text)
        {
            int advance, bearing;
            StbTrueType.stbtt_GetCodepointHMetrics(font, c, &advance, &bearing);
            sum += advance;
        }
        return sum;
    }
}
