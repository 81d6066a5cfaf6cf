namespace HV;

/// <summary>All portraits made so far; the oldest are forgotten when there are too many.</summary>
public sealed class ProfilePicAtlasCache
{
    private const int Most = 15, MostWithLittleMemory = 8, ForgottenAtOnce = 5;

    private readonly List<ProfilePicAtlas> cache = [];

    public int Count => cache.Count;

    public bool TryGetValue(PortraitKey player, out Texture? texture, out RectF cell)
    {
        cell = default;
        foreach (var atlas in cache)
        {
            if (!atlas.TryGetValue(player, out cell)) continue;
            texture = atlas.Texture;
            return true;
        }
        texture = null;
        return false;
    }

    public ProfilePicAtlas GetHasSiteAtlas()
    {
        if (cache.Find(static atlas => atlas.Free > 0) is { } open) return open;
        var added = new ProfilePicAtlas();
        cache.Add(added);
        if (cache.Count > (Halvorine.IsLowMemoryDevice() ? MostWithLittleMemory : Most))
        {
            cache.RemoveRange(0, ForgottenAtOnce);
            Halvorine.MarkNeedUnLoadUnusedAssets();
        }
        return added;
    }
}
