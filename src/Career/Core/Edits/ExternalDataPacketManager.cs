namespace HV;

/// <summary>Answers for names and pictures: the user's own edit first, then each imported packet.</summary>
public static class ExternalDataPacketManager
{
    private static readonly List<ExternalDataPacketArchive> archives = [];

    static ExternalDataPacketManager() => Loop.OnReset(archives.Clear);

    public static void Load()
    {
        var folder = Path.Combine(Device.DataFolder, "ExternalData");
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var packet in Directory.GetDirectories(folder).Order(StringComparer.Ordinal))
                if (ExternalDataPacketArchive.Create(packet) is { } archive) archives.Add(archive);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"No packets are read from {folder}: {e.Message}");
        }
    }

    public static string? LoadName(ArchivesType kind, int id)
    {
        if (ExternalDataArchives.LoadName(kind, id) is { Length: > 0 } edited) return edited;
        return archives.Select(a => a.GetName(kind, id)).FirstOrDefault(name => !string.IsNullOrEmpty(name));
    }

    /// <summary>Whether a badge or logo was replaced.</summary>
    public static bool Contains(ArchivesType kind, int id) =>
        !string.IsNullOrEmpty(ExternalDataArchives.LoadPath(kind, id)) || archives.Exists(a => a.Contains(kind, id, ArchivesDetailType.None));

    public static bool Contains(ArchivesType kind, int id, ArchivesDetailType detail) =>
        string.IsNullOrEmpty(ExternalDataArchives.LoadDetailInfo(kind, id, detail))
            ? archives.Exists(a => a.Contains(kind, id, detail))
            : UserPicture(kind, id, detail) != null;

    /// <summary>The bytes of a replaced badge or logo.</summary>
    public static byte[]? LoadPath(ArchivesType kind, int id) =>
        string.IsNullOrEmpty(ExternalDataArchives.LoadPath(kind, id))
            ? FromPackets(kind, id, ArchivesDetailType.None)
            : UserPicture(kind, id, ArchivesDetailType.None);

    public static byte[]? LoadDetailInfo(ArchivesType kind, int id, ArchivesDetailType detail) =>
        string.IsNullOrEmpty(ExternalDataArchives.LoadDetailInfo(kind, id, detail))
            ? FromPackets(kind, id, detail)
            : UserPicture(kind, id, detail);

    /// <summary>Reads the file that takes the place of a picture, on whatever thread it is called; null when there is none.</summary>
    internal static Func<byte[]?>? FileOf(ArchivesType kind, int id, ArchivesDetailType detail)
    {
        if (IsEdited(kind, id, detail))
        {
            var path = ExternalDataArchives.CalculateImageSavePath(kind, id, detail);
            return () => Util.ReadImage(path);
        }
        return archives.Find(packet => packet.HasPicture(kind, id, detail)) is { } found ? () => found.GetPicture(kind, id, detail) : null;
    }

    private static byte[]? FromPackets(ArchivesType kind, int id, ArchivesDetailType detail) =>
        archives.Select(a => a.GetPicture(kind, id, detail)).FirstOrDefault(bytes => bytes != null);

    /// <summary>Only a sound head is asked for, as whoever shows the picture reads it all.</summary>
    private static byte[]? UserPicture(ArchivesType kind, int id, ArchivesDetailType detail) =>
        Util.ReadImage(ExternalDataArchives.CalculateImageSavePath(kind, id, detail)) is { } bytes && Texture2D.CanDecode(bytes) ? bytes : null;

    /// <summary>The user has given a picture of his own.</summary>
    internal static bool IsEdited(ArchivesType kind, int id, ArchivesDetailType detail) => !string.IsNullOrEmpty(
        detail == ArchivesDetailType.None ? ExternalDataArchives.LoadPath(kind, id) : ExternalDataArchives.LoadDetailInfo(kind, id, detail));
}
