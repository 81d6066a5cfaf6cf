namespace HV;

/// <summary>Where each part of a figure lies in a texture: pixels from the top left. What was added first is painted first.</summary>
public sealed partial class PlayerTextureAtlasData : IEnumerable<KeyValuePair<PlayerTextureAtlasData.PartType, RectF>>
{
    private readonly List<KeyValuePair<PartType, RectF>> blocks = [];

    public (int Width, int Height) TextureSize { get; set; }

    /// <summary>Figures that look alike share one texture.</summary>
    public bool UseCache { get; set; }

    public int BlockCount => blocks.Count;
    public PartType GetFirstKey => blocks[0].Key;

    /// <summary>Without width or height the part is centred on the point. A part that is set again keeps its turn.</summary>
    public RectF this[PartType part]
    {
        get => blocks[IndexOf(part)].Value;
        set
        {
            var at = IndexOf(part);
            if (at < 0) blocks.Add(new(part, value));
            else blocks[at] = new(part, value);
        }
    }

    public bool HasKey(PartType partType) => IndexOf(partType) >= 0;

    public IEnumerator<KeyValuePair<PartType, RectF>> GetEnumerator() => blocks.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private int IndexOf(PartType part) => blocks.FindIndex(block => block.Key == part);
}
