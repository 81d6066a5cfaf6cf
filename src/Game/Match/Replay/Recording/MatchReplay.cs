using System.Buffers.Binary;
using EngineMessages;
using Google.Protobuf;
using Schema;

namespace HV;

/// <summary>
/// For developers: keeps the configuration of a match and the input of its steps in a file, from which the match can be run again.
/// Each record is its length in four bytes, then the message. What cannot be written is logged, and the match goes on.
/// </summary>
public sealed class MatchReplay
{
    private readonly Queue<InputData> inputs = new();
    private MatchConfig _config = new();

    /// <summary>After a gap the rest of a recording is worth nothing.</summary>
    private bool failed;

    public static string path => Path.Combine(Device.DataFolder, "replay.dat");

    public bool replaying { get; set; }

    /// <summary>Setting it begins a new file; the last one is kept beside it.</summary>
    public MatchConfig config
    {
        get => _config;
        set
        {
            _config = value;
            failed = false;
            Write(value, FileMode.Create);
        }
    }

    public void AppendInput(InputData eventList) => Write(eventList, FileMode.Append);

    /// <summary>Reads the whole file and switches to playback. False when there is none or it is damaged.</summary>
    public bool Load()
    {
        inputs.Clear();
        try
        {
            var data = File.ReadAllBytes(path);
            var offset = 0;
            _config = Read<MatchConfig>(data, ref offset);
            while (offset < data.Length) inputs.Enqueue(Read<InputData>(data, ref offset));
            return replaying = true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warn($"{path} could not be read: {e.Message}");
            return replaying = false;
        }
    }

    public bool FetchInput([NotNullWhen(true)] out InputData? eventList) => inputs.TryDequeue(out eventList);

    private static T Read<T>(byte[] data, ref int offset) where T : IMessage<T>, new()
    {
        if (!BinaryPrimitives.TryReadInt32LittleEndian(data.AsSpan(offset), out var length) || length < 0 || length > data.Length - offset - sizeof(int))
            throw new InvalidDataException("A record is longer than the file.");
        var message = data.AsSpan(offset + sizeof(int), length);
        offset += sizeof(int) + length;
        return Records.Read<T>(message);
    }

    private void Write(IMessage message, FileMode mode)
    {
        if (failed) return;
        var record = new byte[sizeof(int) + message.CalculateSize()];
        BinaryPrimitives.WriteInt32LittleEndian(record, record.Length - sizeof(int));
        message.WriteTo(record.AsSpan(sizeof(int)));
        try
        {
            if (mode == FileMode.Create && File.Exists(path)) File.Move(path, $"{path}.bak", overwrite: true);
            using var file = new FileStream(path, mode, FileAccess.Write);
            file.Write(record);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            failed = true;
            Log.Error($"{path} could not be written: {e.Message}");
        }
    }
}
