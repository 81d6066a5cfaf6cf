namespace HV;

/// <summary>A texture with places for eight trophies, four in a row, filled from its lower left.</summary>
public sealed class PicAtlas
{
    public const int capacity = 8;

    private const int Columns = 4;
    private const float CellWidth = 195f / PictureSheet.Width, CellHeight = .5f;

    private readonly Dictionary<string, RectF> cached = [];

    public RenderTexture? Texture { get; set; }
    public int Free => capacity - cached.Count;

    public static RectF Cell(int place) => new(place % Columns * CellWidth, place / Columns * CellHeight, CellWidth, CellHeight);

    public bool TryGetValue(string name, out RectF cell) => cached.TryGetValue(name, out cell);

    /// <summary>Takes the next place for a trophy.</summary>
    public RectF Add(string name) => cached[name] = Cell(cached.Count);
}
