namespace Platform;

/// <summary>Lays pictures side by side on shelves, tallest first, each with a repeated edge of one pixel against bleeding.</summary>
internal static class SpritePacker
{
    private const int Size = 2048, Gap = 2;

    private sealed record Place(string Name, Texture2D Picture, Vector4 Border, int X, int Y);

    public static List<Sprite> Pack(string name, IEnumerable<(string Name, Texture2D Picture, Vector4 Border)> pictures)
    {
        var sprites = new List<Sprite>();
        var page = new List<Place>();
        int x = 0, y = 0, shelf = 0;
        foreach (var (key, picture, border) in pictures.OrderByDescending(static p => p.Picture.Height).ThenBy(static p => p.Name, StringComparer.Ordinal))
        {
            int w = picture.Width + Gap, h = picture.Height + Gap;
            if (w > Size || h > Size)
            {
                sprites.Add(new Sprite(key, picture, new RectF(0, 0, picture.Width, picture.Height), border));
                continue;
            }
            if (x + w > Size) (x, y, shelf) = (0, y + shelf, 0);
            if (y + h > Size)
            {
                Finish(name, page, sprites);
                (x, y, shelf) = (0, 0, 0);
            }
            page.Add(new Place(key, picture, border, x + 1, y + 1));
            x += w;
            shelf = Math.Max(shelf, h);
        }
        Finish(name, page, sprites);
        return sprites;
    }

    private static void Finish(string name, List<Place> page, List<Sprite> sprites)
    {
        if (page.Count == 0) return;
        int width = Power(page.Max(static p => p.X + p.Picture.Width + 1)), height = Power(page.Max(static p => p.Y + p.Picture.Height + 1));
        var pixels = new byte[width * height * 4];
        foreach (var p in page) Copy(p, pixels, width);
        var texture = new Texture2D(width, height, pixels) { Name = name, Finished = true };
        foreach (var p in page) sprites.Add(new Sprite(p.Name, texture, new RectF(p.X, p.Y, p.Picture.Width, p.Picture.Height), p.Border));
        page.Clear();
    }

    private static void Copy(Place p, byte[] into, int stride)
    {
        int w = p.Picture.Width, h = p.Picture.Height;
        for (var y = -1; y <= h; y++)
        {
            var row = p.Picture.Pixels.AsSpan(Math.Clamp(y, 0, h - 1) * w * 4, w * 4);
            var target = into.AsSpan(((p.Y + y) * stride + p.X - 1) * 4, (w + 2) * 4);
            row.CopyTo(target[4..]);
            row[..4].CopyTo(target);
            row[^4..].CopyTo(target[^4..]);
        }
    }

    private static int Power(int n) => (int)BitOperations.RoundUpToPowerOf2((uint)n);
}
