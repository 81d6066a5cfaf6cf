using System.Buffers.Binary;
using EngineMessages;
using Schema;

namespace HV;

/// <summary>
/// The file with the highlights of the match that is played, or was played last. Each record has a head of three numbers: 1, 0 and its length.
/// Records are written and read beside the main thread, one after the other.
/// </summary>
public sealed class HighlightArchive(CupMatchBase match)
{
    private const int HeadBytes = 12, LengthAt = 8, Teams = 2, Starters = 11;
    private const string Ending = ".hl";

    private Task writing = Task.CompletedTask;

    /// <summary>Holds the record that was read last: megabytes made anew for each would halt the picture.</summary>
    private byte[] bytes = [];

    /// <summary>Where the record begins that is read next.</summary>
    internal long curPos { get; private set; }

    public string savePath => Path.Combine(Device.DataFolder, match.MatchManager.GlobalId + Ending);

    public bool Writing => !writing.IsCompleted;

    /// <summary>Appends a record when it is finished. Its bytes must stay as they are while <see cref="Writing"/> is true.</summary>
    public void SaveShootHighlight(Task<ReadOnlyMemory<byte>> record)
    {
        var path = savePath;
        writing = Task.WhenAll(writing, record).ContinueWith(Save, TaskScheduler.Default);

        void Save(Task before)
        {
            curPos = 0;
            if (record.IsCompletedSuccessfully) Append(path, record.Result);
            else Log.Error($"A highlight could not be packed: {before.Exception}");
        }
    }

    /// <summary>Waits for the work on the file.</summary>
    public void FinishWriting() => writing.Wait();

    /// <summary>Valid until the next call. After the last record the first comes again; null when there is none, or it is damaged.</summary>
    public Task<ShootHighlightArchiveData?> LoadNextHighlight()
    {
        var path = savePath;
        if (!Writing && !File.Exists(path)) return Task.FromResult<ShootHighlightArchiveData?>(null);
        var reading = writing.ContinueWith(_ => ReadNext(path), TaskScheduler.Default);
        // a fault is for the caller, not for whoever uses the file next
        writing = Task.WhenAny(reading);
        return reading;
    }

    public void Delete()
    {
        FinishWriting();
        curPos = 0;
        bytes = [];
        Delete(savePath);
    }

    /// <param name="competitions">The global ids of those whose files stay.</param>
    internal static void DeleteAllBut(HashSet<int> competitions)
    {
        if (!Directory.Exists(Device.DataFolder)) return;
        foreach (var path in Directory.GetFiles(Device.DataFolder, "*" + Ending))
            if (int.TryParse(Path.GetFileNameWithoutExtension(path), out var competition) && !competitions.Contains(competition)) Delete(path);
    }

    private static void Delete(string path)
    {
        try
        {
            if (File.Exists(path)) File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} could not be deleted: {e.Message}");
        }
    }

    /// <summary>Half a record would hide all that follow it, so a write that fails is taken back.</summary>
    private static void Append(string path, ReadOnlyMemory<byte> record)
    {
        var head = new byte[HeadBytes];
        BinaryPrimitives.WriteInt32LittleEndian(head, 1);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(LengthAt), record.Length);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using var file = File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.Write);
            var end = RandomAccess.GetLength(file);
            try
            {
                RandomAccess.Write(file, [head, record], end);
            }
            catch (IOException)
            {
                RandomAccess.SetLength(file, end);
                throw;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {e.Message}");
        }
    }

    private ShootHighlightArchiveData? ReadNext(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            using var file = File.OpenRead(path);
            file.Position = curPos;
            var record = Read(file);
            curPos = file.Position == file.Length ? 0 : file.Position;
            return record;
        }
        // a wrong offset within a record leads outside its bytes
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException or IndexOutOfRangeException)
        {
            Log.Warn($"{path} could not be read: {e.Message}");
            return null;
        }
    }

    private ShootHighlightArchiveData Read(FileStream file)
    {
        Span<byte> head = stackalloc byte[HeadBytes];
        file.ReadExactly(head);
        var length = BinaryPrimitives.ReadInt32LittleEndian(head[LengthAt..]);
        if (length <= 0 || length > file.Length - file.Position) throw new InvalidDataException("A record is longer than the file.");
        if (bytes.Length < length) bytes = new byte[length];
        // at the end, so that no offset can lead past the record
        file.ReadExactly(bytes.AsSpan(^length));
        var record = ShootHighlightArchiveData.GetRootAsShootHighlightArchiveData(new(bytes, bytes.Length - length));
        if (record.HomeJersey != match.HomeJersey || record.AwayJersey != match.AwayJersey) throw new InvalidDataException("A record is of another match.");
        return IsWhole(record) ? record : throw new InvalidDataException("A record is damaged.");
    }

    /// <summary>Touches all that the highlight will read.</summary>
    private static bool IsWhole(ShootHighlightArchiveData record) =>
        record.GetPlayersBytes().Length == Teams * Starters
        && float.IsFinite(record.ShootPosX + record.ShootPosY + record.ShootPosZ)
        && record.FramesLength > 0
        && Enumerable.Range(0, record.FramesLength).All(i => record.Frames(i) is { } frame && IsWhole(frame));

    private static bool IsWhole(CompactFrameDetail frame)
    {
        if (frame.GetPlayercountBytes() is not [>= 0 and <= Starters and var home, >= 0 and <= Starters and var away]) return false;
        return frame.GetBallPosRotationBytes().Length >= 7
            && frame.GetPlayerPosBytes().Length == (home + away) * 3
            && frame.GetPlayerRotationBytes().Length == (home + away) * Rig.Bones.Count * 4
            && frame.GetOfficialRotationBytes().Length * 3 == frame.GetOfficialPosBytes().Length * Rig.Bones.Count * 4
            && frame.GetGoalNetVerticesBytes().Length % (Teams * 3) == 0;
    }
}
