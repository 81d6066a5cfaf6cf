namespace HV;

/// <summary>A texture with places for 32 portraits, eight in a row, filled from its lower left.</summary>
public sealed class ProfilePicAtlas
{
    public const int capacity = 32;

    private const int Columns = 8, Rows = 4;

    private readonly Dictionary<PortraitKey, RectF> cached = [];

    public RenderTexture? Texture { get; set; }
    public int Free => capacity - cached.Count;

    public bool TryGetValue(PortraitKey player, out RectF cell) => cached.TryGetValue(player, out cell);

    /// <summary>Takes the next place for a player.</summary>
    public RectF Add(PortraitKey player)
    {
        var k = cached.Count;
        return cached[player] = new RectF((float)(k % Columns) / Columns, (float)(k / Columns) / Rows, 1f / Columns, 1f / Rows);
    }
}
