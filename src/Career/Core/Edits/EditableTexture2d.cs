namespace HV;

/// <summary>One of a team's kits as a picture.</summary>
public sealed class EditableTexture2d(ArchivesType kind, int id, ArchivesDetailType detail) : EditableData(kind, id)
{
    public ArchivesDetailType ArchivesDetailType { get; } = detail;

    public bool IsCustom => ExternalDataPacketManager.LoadDetailInfo(ArchivesType, id, ArchivesDetailType) != null;

    /// <summary>Hands over the replaced picture; false when nothing replaces the game's own.</summary>
    public bool MakeImage(Action<Texture2D?> callback)
    {
        var texture = EditedTextures.Kits.Get(ArchivesType, id, ArchivesDetailType)?.Texture as Texture2D;
        callback(texture);
        return texture != null;
    }

    public void Save(byte[] imageBytes, Texture2D texture) => EditedTextures.Kits.Save(ArchivesType, id, ArchivesDetailType, imageBytes, texture);
    public override void Reset() => EditedTextures.Kits.Reset(ArchivesType, id, ArchivesDetailType);
    public static void ClearCache() => EditedTextures.Kits.Clear();
}
