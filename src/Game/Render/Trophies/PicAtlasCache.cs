namespace HV;

/// <summary>The trophy pictures of the newest atlas. An older one lives on in the windows that show it.</summary>
public sealed class PicAtlasCache
{
    private PicAtlas atlas = new();

    public bool TryGetValue(string name, out Texture? texture, out RectF cell)
    {
        texture = atlas.Texture;
        return atlas.TryGetValue(name, out cell);
    }

    public PicAtlas GetHasSiteAtlas()
    {
        if (atlas.Free > 0) return atlas;
        Halvorine.MarkNeedUnLoadUnusedAssets();
        return atlas = new PicAtlas();
    }
}
