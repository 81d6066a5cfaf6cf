namespace HV;

/// <summary>One of a team's kits as a picture.</summary>
public sealed class EditableTexture2d(ArchivesType kind, int id, ArchivesDetailType detail) : EditableData(kind, id)
{
    private static readonly EditedTextures Cache = new();

    public ArchivesDetailType ArchivesDetailType { get; } = detail;

    public bool IsCustom => ExternalDataPacketManager.LoadDetailInfo(ArchivesType, id, ArchivesDetailType) != null;

    /// <summary>Hands over the replaced picture; false when nothing replaces the game's own.</summary>
    public bool MakeImage(Action<Texture2D?> callback)
    {
        var texture = Cache.Cached(ArchivesType, id, ArchivesDetailType);
        if (texture == null)
        {
            if (ExternalDataPacketManager.LoadDetailInfo(ArchivesType, id, ArchivesDetailType) is not { } bytes)
            {
                callback(null);
                return false;
            }
            texture = Texture2D.Decode(bytes);
            if (texture == null) return false;
            Cache.Keep(ArchivesType, id, ArchivesDetailType, texture);
        }
        callback(texture);
        return true;
    }

    public void Save(byte[] imageBytes, Texture2D texture) => Cache.Save(ArchivesType, id, ArchivesDetailType, imageBytes, texture);
    public override void Reset() => Cache.Reset(ArchivesType, id, ArchivesDetailType);
    public static void ClearCache() => Cache.Clear();
}
