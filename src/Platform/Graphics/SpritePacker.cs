using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Lays pictures side by side on shelves, tallest first, each with its edge repeated round it against bleeding.</summary>
internal static class SpritePacker
{
    // a picture drawn at an eighth of its size still takes nothing from its neighbours
    private const int Size = 2048, Edge = 8;

    private sealed record Place(string Name, Texture2D Picture, Vector4 Border, int X, int Y);

    public static List<Sprite> Pack(string name, IEnumerable<(string Name, Texture2D Picture, Vector4 Border)> pictures)
    {
        var sprites = new List<Sprite>();
        var page = new List<Place>();
        int x = 0, y = 0, shelf = 0;
        foreach (var (key, picture, border) in pictures.OrderByDescending(static p => p.Picture.Height).ThenBy(static p => p.Name, StringComparer.Ordinal))
        {
            int w = Cell(picture.Width), h = Cell(picture.Height);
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
            page.Add(new Place(key, picture, border, x + Edge, y + Edge));
            x += w;
            shelf = Math.Max(shelf, h);
        }
        Finish(name, page, sprites);
        return sprites;
    }

    private static void Finish(string name, List<Place> page, List<Sprite> sprites)
    {
        if (page.Count == 0) return;
        int width = Power(page.Max(static p => p.X + p.Picture.Width + Edge)), height = Power(page.Max(static p => p.Y + p.Picture.Height + Edge));
        var pixels = new byte[width * height * 4];
        foreach (var p in page) Copy(p, pixels, width);
        var texture = new Texture2D(width, height, pixels) { Name = name, Finished = true };
        foreach (var p in page) sprites.Add(new Sprite(p.Name, texture, new RectF(p.X, p.Y, p.Picture.Width, p.Picture.Height), p.Border));
        page.Clear();
    }

    private static void Copy(Place p, byte[] into, int stride)
    {
        int w = p.Picture.Width, h = p.Picture.Height;
        for (var y = -Edge; y < h + Edge; y++)
        {
            var row = MemoryMarshal.Cast<byte, int>(p.Picture.Pixels.AsSpan(Math.Clamp(y, 0, h - 1) * w * 4, w * 4));
            var target = MemoryMarshal.Cast<byte, int>(into.AsSpan(((p.Y + y) * stride + p.X - Edge) * 4, (w + 2 * Edge) * 4));
            target[..Edge].Fill(row[0]);
            row.CopyTo(target[Edge..]);
            target[^Edge..].Fill(row[^1]);
        }
    }

    /// <summary>Whole multiples of the edge, so that smaller copies of the page keep the pictures apart too.</summary>
    private static int Cell(int length) => (length + 3 * Edge - 1) / Edge * Edge;

    private static int Power(int n) => (int)BitOperations.RoundUpToPowerOf2((uint)n);
}
