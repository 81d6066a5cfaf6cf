using Google.Protobuf;
using Schema;

namespace HV;

/// <summary>Finds the sound one among the copies of a save file. What is damaged is moved aside; what can't be opened is left alone.</summary>
internal static class SavedRecord
{
    /// <summary>The record of the newest sound copy, null when there is none.</summary>
    /// <param name="rescued">A record was found, but not in every copy: it must be written again.</param>
    /// <exception cref="IOException">The only copies that may be sound can't be opened. Nothing was changed.</exception>
    public static T? Load<T>(out bool rescued, params IReadOnlyList<string> copies) where T : class, IMessage<T>, new()
    {
        // one that could not be opened at the last start has fallen behind the others
        var existing = copies.Where(File.Exists).OrderByDescending(File.GetLastWriteTimeUtc).Select(Copy.Read).ToList();
        var closed = existing.FindAll(static copy => copy.Image == null);
        var damaged = existing.FindAll(static copy => copy.Image != null && !SaveImage.IsSound(copy.Image));
        T? found = null;
        foreach (var copy in existing.Except(closed).Except(damaged).ToArray())
        {
            found = Parse<T>(copy);
            if (found != null) break;
            damaged.Add(copy);
        }
        if (found == null && closed is [var held, ..]) throw new IOException($"{held.Path} can't be opened: {held.Reason}");

        // without another copy, a record that still parses is better than none
        if (found == null && existing is [var only]) found = Parse<T>(only);
        foreach (var copy in closed) Spare(copy.Path, $"can't be opened: {copy.Reason}");
        foreach (var copy in damaged) MoveAside(copy.Path);
        if (found == null && existing.Count > 0) PlayerSetting.Troubles.Add(SaveTrouble.Lost);
        rescued = found != null && !AllAgree([.. existing.Except(closed).Except(damaged)], copies.Count);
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
            Spare(path, $"is damaged and can't be moved aside: {e.Message}");
        }
    }

    /// <summary>A copy that has fallen behind would bring back the past when the other is damaged.</summary>
    private static bool AllAgree(List<Copy> sound, int wanted) =>
        sound.Count == wanted && sound.TrueForAll(copy => copy.Image.AsSpan().SequenceEqual(sound[0].Image));

    private static void Spare(string path, string why)
    {
        Log.Error($"{path} is left as it is; it {why}");
        SaveWriter.NeverWrite(path);
    }

    private static T? Parse<T>(Copy copy) where T : class, IMessage<T>, new()
    {
        if (copy.Image!.Length < SaveImage.HASH_BYTES) return null;
        try
        {
            return Records.Read<T>(copy.Image.AsSpan(SaveImage.HASH_BYTES));
        }
        catch (InvalidProtocolBufferException e)
        {
            Log.Error($"{copy.Path} holds no record: {e.Message}");
            return null;
        }
    }

    /// <summary>A file's bytes, or the reason why they could not be read.</summary>
    private sealed record Copy(string Path, byte[]? Image, string Reason)
    {
        public static Copy Read(string path)
        {
            try
            {
                return new Copy(path, File.ReadAllBytes(path), "");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return new Copy(path, null, e.Message);
            }
        }
    }
}
