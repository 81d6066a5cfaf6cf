namespace HV;

/// <summary>Decoded pictures that the user or a packet put in place of the game's own.</summary>
public sealed class EditedTextures
{
    private readonly Dictionary<(ArchivesDetailType, int), Texture2D> cache = [];

    public EditedTextures() => Loop.OnReset(cache.Clear);

    public Texture2D? Cached(ArchivesType kind, int id, ArchivesDetailType detail) => cache.GetValueOrDefault(Key(kind, id, detail));

    public void Keep(ArchivesType kind, int id, ArchivesDetailType detail, Texture2D texture) => cache[Key(kind, id, detail)] = texture;

    public void Save(ArchivesType kind, int id, ArchivesDetailType detail, byte[] bytes, Texture2D texture)
    {
        Keep(kind, id, detail, texture);
        var path = ExternalDataArchives.CalculateImageSavePath(kind, id, detail);
        if (Util.SaveImage(path, bytes)) ExternalDataArchives.SaveDetailInfo(kind, id, detail, path);
    }

    public void Reset(ArchivesType kind, int id, ArchivesDetailType detail)
    {
        ExternalDataArchives.RemoveDetailInfo(kind, id, detail);
        cache.Remove(Key(kind, id, detail));
    }

    public void Clear() => cache.Clear();

    private static (ArchivesDetailType, int) Key(ArchivesType kind, int id, ArchivesDetailType detail) => (detail, ExternalDataArchives.CalculateKey(kind, id));
}
