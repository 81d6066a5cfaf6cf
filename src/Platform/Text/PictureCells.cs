namespace Platform;

/// <summary>Pictures of one kind in the atlas, drawn when they are first asked for.</summary>
internal sealed class PictureCells<T>(Func<T, Coverage?> draw) where T : struct
{
    private readonly Dictionary<T, PictureCell> cells = [];
    private int version;

    public PictureCell this[T key]
    {
        get
        {
            if (version != PictureAtlas.Version)
            {
                cells.Clear();
                version = PictureAtlas.Version;
            }
            if (cells.TryGetValue(key, out var cell)) return cell;
            // room may be made for this one, which drops the others
            cell = draw(key) is { } picture ? PictureAtlas.Put(picture) : default;
            return version == PictureAtlas.Version ? cells[key] = cell : this[key];
        }
    }
}
