using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Platform;

/// <summary>A recorded sound: 16-bit samples, for two channels left and right in turn.</summary>
public sealed class AudioClip(short[] samples, int channels, int rate)
{
    public string Name { get; set; } = "";
    public short[] Samples => samples;
    public int Channels => channels;

    /// <summary>Samples a second of each channel.</summary>
    public int Rate => rate;

    /// <summary>Samples of one channel.</summary>
    public int Frames { get; } = samples.Length / channels;

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / rate;

    /// <summary>Reads a WAV file of 16 bits with one or two channels; throws <see cref="InvalidDataException"/> for any other.</summary>
    public static AudioClip Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8)) throw new InvalidDataException("This is no WAV file.");
        var form = Part(file, "fmt "u8);
        if (form.Length < 16) throw new InvalidDataException("The WAV file is damaged.");
        int channels = BinaryPrimitives.ReadInt16LittleEndian(form[2..]), rate = BinaryPrimitives.ReadInt32LittleEndian(form[4..]), bits = BinaryPrimitives.ReadInt16LittleEndian(form[14..]);
        if (bits != 16 || channels is not (1 or 2) || rate is < 4000 or > 400_000) throw new InvalidDataException($"{channels} channels of {bits} bits at {rate} Hz can't be played.");
        var data = Part(file, "data"u8);
        return new AudioClip(MemoryMarshal.Cast<byte, short>(data[..(data.Length / (2 * channels) * 2 * channels)]).ToArray(), channels, rate);
    }

    /// <summary>The file is a row of parts, each with a name and a length.</summary>
    private static ReadOnlySpan<byte> Part(ReadOnlySpan<byte> file, ReadOnlySpan<byte> name)
    {
        for (var at = 12; at + 8 <= file.Length;)
        {
            var rest = file[(at + 8)..];
            // a recorder that was cut off leaves a length that is too large
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]), (uint)rest.Length);
            if (file.Slice(at, 4).SequenceEqual(name)) return rest[..length];
            at += 8 + length + (length & 1);
        }
        throw new InvalidDataException("The WAV file is damaged.");
    }
}
