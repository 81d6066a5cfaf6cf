using Google.Protobuf;

namespace HV;

/// <summary>One career in a file of its own, with a backup.</summary>
public abstract class LocalArchives(string fileName, ArchiveType archiveType)
{
    private bool dirty;

    public string FileName { get; } = fileName;
    public ArchiveType archiveType { get; } = archiveType;

    public static string basePath => PlayerSetting.Savepath + "/Archives/";
    public string path => $"{basePath}{archiveType}/{FileName}.dat";
    public string backupPath => $"{basePath}{archiveType}/{FileName}.bk";
    public string externalpath => $"{Device.DataFolder}/{archiveType}/{FileName}.ext";

    /// <summary>The record to store.</summary>
    public abstract IMessage Setting { get; }

    public virtual void MarkDirty() => dirty = true;

    /// <summary>Prepares the record of a new career.</summary>
    public virtual void Init() { }

    public void CheckDirtyFlag()
    {
        if (!dirty) return;
        dirty = false;
        SaveToFile();
    }

    public void SaveToFile()
    {
        List<string> paths = [path, backupPath];
        if (PlayerSetting.Cheated)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(externalpath)!);
            paths.Add(externalpath);
        }
        SaveWriter.Write(new SaveJob(Schema.Records.Write(Setting), paths, MarkDirty));
    }

    /// <summary>
    /// Keeps the files of a record that makes no sense beside their place, and has the user told. Whoever asks for the career next gets an empty one.
    /// </summary>
    public void SetAside()
    {
        LocalArchivesManager.Forget(this);
        SaveWriter.Finish(TimeSpan.FromSeconds(10));
        foreach (var file in new[] { path, backupPath }.Where(File.Exists)) SavedRecord.MoveAside(file);
        PlayerSetting.Troubles.Add(SaveTrouble.Lost);
    }

    public void Delete()
    {
        dirty = false;
        SaveWriter.Finish(TimeSpan.FromSeconds(10));
        try
        {
            foreach (var file in new[] { path, backupPath, externalpath })
                if (File.Exists(file)) File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be deleted: {e.Message}");
            PlayerSetting.Troubles.Add(SaveTrouble.NotWritten);
        }
    }
}
