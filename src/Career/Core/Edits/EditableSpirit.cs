namespace HV;

/// <summary>A badge or logo.</summary>
public sealed class EditableSpirit(ArchivesType kind, int id, string atlasName, string spriteName) : EditableData(kind, id)
{
    public Sprite? OrgSprite => ResourcesManager.Instance.GetSprite(atlasName, spriteName);
    public bool IsCustom => ExternalDataPacketManager.Contains(ArchivesType, id);

    /// <summary>Hands over the picture to show; false when there is none.</summary>
    public bool MakeImage(Action<Sprite?> callback)
    {
        var sprite = EditedTextures.Badges.Get(ArchivesType, id, ArchivesDetailType.None) ?? OrgSprite;
        callback(sprite);
        return sprite != null;
    }

    /// <summary>Reads the picture on another thread, for a list that is about to show many.</summary>
    public void ReadAhead()
    {
        if (IsCustom) EditedTextures.Badges.Prepare(ArchivesType, id, ArchivesDetailType.None);
        else Assets.Prepare<Sprite>($"{atlasName}/{spriteName}");
    }

    public void Save(byte[] imageBytes, Texture2D texture) => EditedTextures.Badges.Save(ArchivesType, id, ArchivesDetailType.None, imageBytes, texture);
    public override void Reset() => EditedTextures.Badges.Reset(ArchivesType, id, ArchivesDetailType.None);
    public static void ClearCache() => EditedTextures.Badges.Clear();
}
