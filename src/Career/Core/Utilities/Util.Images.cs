namespace Common;

/// <summary>
/// Reports a loaded picture: whether it worked, the file's bytes, the picture. An empty picture without bytes stands for one that can't be used.
/// </summary>
public delegate void ImageLoaded(bool ok, byte[]? bytes, Texture2D? texture);

public static partial class Util
{
    /// <summary>Loads a picture file; without a file nothing is called.</summary>
    public static void LoadImageFromPersistentDataPath(string path, ImageLoaded OnCompleted)
    {
        if (!File.Exists(path)) return;
        var bytes = ReadImage(path);
        var texture = bytes == null ? null : Texture2D.Decode(bytes);
        OnCompleted(texture != null, bytes, texture);
    }

    /// <summary>The bytes of a picture file; null when there is none that can be opened.</summary>
    internal static byte[]? ReadImage(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>A write that fails leaves the earlier picture as it was, and the user is told.</summary>
    public static bool SaveImage(string path, byte[] imageBytes)
    {
        var shown = path.Replace('/', '\\');
        var folder = Path.GetDirectoryName(path)!;
        try
        {
            Log.Info(Directory.Exists(folder) ? path + " does exist" : "Creating now");
            Directory.CreateDirectory(folder);
            SaveWriter.WriteNow(path, imageBytes);
            Log.Info("Saved Data to: " + shown);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn("Failed To Save Data to: " + shown);
            Log.Warn("Error: " + e.Message);
            PlayerSetting.Troubles.Add(SaveTrouble.NotWritten);
            return false;
        }
    }
}
