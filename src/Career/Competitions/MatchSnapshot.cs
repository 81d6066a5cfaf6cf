using System.Buffers.Binary;
using EngineMessages;
using Google.Protobuf;
using Schema;
using Srv;

namespace HV;

/// <summary>
/// The file from which an interrupted match goes on: a digest, the length of the client part, twelve zeros,
/// the client part, and the engine's timestamp as it was sent.
/// </summary>
public sealed class MatchSnapshot(bool enable, string subPath)
{
    private const int HeaderBytes = 16, ClientStart = PlayerSetting.HASH_BYTES + HeaderBytes;

    private static readonly TimeSpan LongestWrite = TimeSpan.FromSeconds(10);

    private bool loaded, toldForeign, keepsFile, deleteAfterwards;

    public bool Enable { get; } = enable;
    public string subPath { get; } = subPath;
    public ClientMatchSnapshot ClientSnapshot { get; private set; } = new();

    /// <summary>Null until a sound file has been read.</summary>
    public MatchTimestamp? AiSnapshot { get; private set; }

    /// <summary>Goals of a shoot-out so far, which the stored score includes.</summary>
    public (int Home, int Away) ShootOut => AiSnapshot?.Progress.Penalties is [_, var home, _, var away] ? (home, away) : default;

    /// <summary>After a save this waits for the disk and reads the file again, so a running match does not ask.</summary>
    public bool HasSnapshot
    {
        get
        {
            if (!Enable || !ABTest.UseMatchSnapshot) return false;
            if (!loaded) Load();
            return AiSnapshot != null;
        }
    }

    internal string FilePath => Path.Combine(Device.DataFolder, "LastMatch", subPath, "last_match.dat");

    /// <summary>Writes beside the main thread. A file error is logged, and the last snapshot stays.</summary>
    public void Save(ClientMatchSnapshot client, byte[] engine)
    {
        byte[] record = [.. new byte[HeaderBytes], .. Records.Write(client), .. engine];
        BinaryPrimitives.WriteInt32LittleEndian(record, record.Length - HeaderBytes - engine.Length);
        loaded = false;
        SaveWriter.Write(new SaveJob(record, [FilePath], Failed: static () => { }));
    }

    /// <summary>A deletion that the work asks for takes the file only when the saves that the work hands over are on the disk.</summary>
    public void KeepFileDuring(Action work)
    {
        keepsFile = true;
        try
        {
            work();
        }
        finally
        {
            keepsFile = false;
            if (deleteAfterwards) Delete();
        }
    }

    public void Delete()
    {
        Forget();
        // a file that is kept must not be read again
        loaded = deleteAfterwards = keepsFile;
        // after the writes that are still to come, or they would bring the file back
        if (!keepsFile) SaveWriter.Write(new SaveJob(Record: null, [FilePath], Failed: static () => { }));
    }

    /// <summary>The stored match is not the one that is to be played. Told once, however often the menu asks.</summary>
    internal void TellForeign()
    {
        if (!toldForeign) Log.Warn($"{FilePath} holds another match and is ignored.");
        toldForeign = true;
    }

    private void Load()
    {
        SaveWriter.Finish(LongestWrite);
        Forget();
        loaded = true;
        if (!File.Exists(FilePath)) return;
        if (!PlayerSetting.LoadHashedFile(FilePath, out var bytes) || !TryParse(bytes)) Log.Warn($"{FilePath} is damaged and is ignored.");
    }

    private bool TryParse(ReadOnlySpan<byte> file)
    {
        if (file.Length <= ClientStart) return false;
        var length = BinaryPrimitives.ReadInt32LittleEndian(file[PlayerSetting.HASH_BYTES..]);
        if (length < 0 || length >= file.Length - ClientStart) return false;
        try
        {
            var client = Records.Read<ClientMatchSnapshot>(file.Slice(ClientStart, length));
            var engine = Records.Read<MatchTimestamp>(file[(ClientStart + length)..]);
            if (engine is not { Progress: not null, Phase: >= MatchPhase._1StHalf and <= MatchPhase.Penalties }) return false;
            (ClientSnapshot, AiSnapshot) = (client, engine);
            return true;
        }
        catch (InvalidProtocolBufferException)
        {
            return false;
        }
    }

    private void Forget()
    {
        ClientSnapshot = new ClientMatchSnapshot();
        AiSnapshot = null;
        toldForeign = false;
    }
}
