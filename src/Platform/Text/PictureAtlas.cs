namespace Platform;

/// <summary>Collects glyphs, icons and shadows in a few textures, so that nearly all of a window is drawn at once.</summary>
internal static class PictureAtlas
{
    private const int Side = 2048;
    private const int MostPages = 4;
    private const int Plain = 4;

    private sealed class Shelf
    {
        public required int Y { get; init; }
        public required int Height { get; init; }
        public int Used { get; set; }
    }

    private static readonly List<Texture2D> Pages = [];
    private static readonly List<Shelf> Shelves = [];
    private static int top;

    /// <summary>Grows when all pictures were dropped to make room, so that kept cells are stale.</summary>
    public static int Version { get; private set; }

    /// <summary>The page in use.</summary>
    public static Texture2D Page => Pages.Count == 0 ? AddPage() : Pages[^1];

    /// <summary>A place that is fully covered in every page, for plain surfaces.</summary>
    public static Vector2 PlainUv { get; } = new(Plain / 2f / Side);

    /// <summary>The page itself when this is one, else the one in use: plain surfaces then need no change of texture.</summary>
    public static Texture PageOr(Texture? texture) => texture is Texture2D page && Pages.Contains(page) ? page : Page;

    public static PictureCell Put(Coverage picture)
    {
        var page = Page;
        var shelf = Shelves.Find(s => s.Height >= picture.Height && s.Height <= picture.Height * 5 / 4 + 2 && s.Used + picture.Width < Side);
        if (shelf == null)
        {
            if (top + picture.Height >= Side) page = AddPage();
            shelf = new Shelf { Y = top, Height = picture.Height };
            Shelves.Add(shelf);
            top += picture.Height + 1;
        }
        var (x, y) = (shelf.Used, shelf.Y);
        shelf.Used += picture.Width + 1;

        // textures begin with the bottom row
        for (var row = 0; row < picture.Height; row++)
            picture.Pixels.AsSpan((picture.Height - 1 - row) * picture.Width, picture.Width).CopyTo(page.Pixels.AsSpan((y + row) * Side + x));
        page.Changed(y, picture.Height);
        return new PictureCell(page,
            new RectF(picture.Left, -picture.Top - picture.Height, picture.Width, picture.Height),
            new RectF(x / (float)Side, y / (float)Side, picture.Width / (float)Side, picture.Height / (float)Side));
    }

    private static Texture2D AddPage()
    {
        if (Pages.Count == MostPages)
        {
            Pages.Clear();
            Version++;
        }
        var page = new Texture2D(Side, Side, new byte[Side * Side], 1) { Name = "glyphs", Mips = false };
        for (var row = 0; row < Plain; row++) page.Pixels.AsSpan(row * Side, Plain).Fill(255);
        Pages.Add(page);
        Shelves.Clear();
        top = Plain + 1;
        return page;
    }
}
