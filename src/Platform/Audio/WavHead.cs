using System.Buffers.Binary;

namespace Platform;

/// <summary>What the start of a WAV file tells: 16 bits with one or two channels.</summary>
/// <param name="At">Where the samples begin.</param>
/// <param name="Count">Samples of all channels.</param>
internal readonly record struct WavHead(int Channels, int Rate, int At, int Count)
{
    /// <param name="length">Of the whole file.</param>
    /// <exception cref="InvalidDataException">The file is of another kind or damaged.</exception>
    public static WavHead Of(ReadOnlySpan<byte> start, long length)
    {
        var isWav = start.Length >= 12 && start[..4].SequenceEqual("RIFF"u8) && start[8..12].SequenceEqual("WAVE"u8);
        if (!isWav) throw new InvalidDataException("This is no WAV file.");
        var (format, size) = Part(start, length, "fmt "u8);
        if (size < 16 || format + 16 > start.Length) throw new InvalidDataException("The WAV file is damaged.");
        var form = start[format..];
        int channels = BinaryPrimitives.ReadInt16LittleEndian(form[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(form[4..]);
        int bits = BinaryPrimitives.ReadInt16LittleEndian(form[14..]);
        var playable = bits == 16 && channels is 1 or 2 && rate is >= 4000 and <= 400_000;
        if (!playable) throw new InvalidDataException($"{channels} channels of {bits} bits at {rate} Hz can't be played.");
        var (data, bytes) = Part(start, length, "data"u8);
        return new(channels, rate, data, bytes / (2 * channels) * channels);
    }

    /// <summary>The file is a row of parts, each with a name and a length.</summary>
    private static (int At, int Length) Part(ReadOnlySpan<byte> start, long length, ReadOnlySpan<byte> name)
    {
        for (long at = 12; at + 8 <= start.Length;)
        {
            var place = (int)at;
            // a recorder that was cut off leaves a length that is too large
            var size = Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(start[(place + 4)..]), length - at - 8);
            if (start.Slice(place, 4).SequenceEqual(name)) return (place + 8, (int)size);
            at += 8 + size + (size & 1);
        }
        throw new InvalidDataException("The WAV file is damaged.");
    }
}
