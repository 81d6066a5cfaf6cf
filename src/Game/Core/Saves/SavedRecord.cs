using Google.Protobuf;
using Schema;

namespace HV;

/// <summary>Finds the sound one among the copies of a save file; what can't be used is moved aside, never overwritten.</summary>
internal static class SavedRecord
{
    /// <summary>The record of the first sound file, null when there is none.</summary>
    public static T? Load<T>(params IReadOnlyList<string> copies) where T : class, IMessage<T>, new()
    {
        var existing = copies.Where(File.Exists).ToList();
        T? found = null;
        var damaged = new List<string>();
        foreach (var path in existing)
        {
            found = Read<T>(path, out var sound);
            if (found != null && sound) break;
            damaged.Add(path);
            // without another copy, a record that still parses is better than none
            if (found != null && existing.Count == 1) break;
            found = null;
        }
        foreach (var path in damaged) MoveAside(path);
        return found;
    }

    /// <summary>Keeps a file that can't be used beside its place, under a name that no load takes up.</summary>
    public static void MoveAside(string path)
    {
        var number = 1;
        while (File.Exists($"{path}.damaged{number}")) number++;
        var kept = $"{path}.damaged{number}";
        try
        {
            File.Move(path, kept);
            Log.Error($"{path} is damaged; it is kept as {kept}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} is damaged and can't be moved aside: {e.Message}");
        }
    }

    private static T? Read<T>(string path, out bool sound) where T : class, IMessage<T>, new()
    {
        sound = PlayerSetting.LoadHashedFile(path, out var image);
        if (image.Length < SaveImage.HASH_BYTES) return null;
        try
        {
            return Records.Read<T>(image.AsSpan(SaveImage.HASH_BYTES));
        }
        catch (InvalidProtocolBufferException e)
        {
            Log.Error($"{path} holds no record: {e.Message}");
            return null;
        }
    }
}
