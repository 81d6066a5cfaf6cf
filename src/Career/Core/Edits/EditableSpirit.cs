namespace HV;

/// <summary>A badge or logo.</summary>
public sealed class EditableSpirit(ArchivesType kind, int id, string atlasName, string spriteName) : EditableData(kind, id)
{
    private static readonly Dictionary<int, Sprite> Cache = [];

    static EditableSpirit() => Loop.OnReset(Cache.Clear);

    public Sprite? OrgSprite => ResourcesManager.Instance.GetSprite(atlasName, spriteName);
    public bool IsCustom => ExternalDataPacketManager.Contains(ArchivesType, id);

    private int Key => ExternalDataArchives.CalculateKey(ArchivesType, id);

    /// <summary>Hands over the picture to show; false when there is none or it can't be read.</summary>
    public bool MakeImage(Action<Sprite?> callback)
    {
        if (Cache.TryGetValue(Key, out var cached))
        {
            callback(cached);
            return true;
        }
        if (ExternalDataPacketManager.LoadPath(ArchivesType, id) is not { } bytes)
        {
            var stock = OrgSprite;
            callback(stock);
            return stock != null;
        }
        if (Texture2D.Decode(bytes) is not { } texture) return false;
        callback(Cache[Key] = WholeOf(texture));
        return true;
    }

    /// <summary>Reads the stock picture on another thread, for a list that is about to show many.</summary>
    public void ReadAhead() => Assets.Prepare<Sprite>($"{atlasName}/{spriteName}");

    public void Save(byte[] imageBytes, Texture2D texture)
    {
        Cache[Key] = WholeOf(texture);
        if (Util.SaveImage(ExternalDataArchives.CalculateImageSavePath(ArchivesType, id), imageBytes)) ExternalDataArchives.SavePath(ArchivesType, id);
    }

    public override void Reset()
    {
        ExternalDataArchives.RemovePath(ArchivesType, id);
        Cache.Remove(Key);
    }

    public static void ClearCache() => Cache.Clear();

    private static Sprite WholeOf(Texture2D texture) => new(texture.Name, texture, new RectF(0, 0, texture.Width, texture.Height));
}
