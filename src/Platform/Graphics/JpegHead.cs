using System.Buffers.Binary;

namespace Platform;

/// <summary>Walks through the segments of a JPEG file up to the picture itself. One of them tells the size.</summary>
internal static class JpegHead
{
    private const byte Mark = 0xFF, Start = 0xD8, Baseline = 0xC0, Progressive = 0xC2, End = 0xD9, Scan = 0xDA;
    private const int BlockSide = 8, MostComponents = 4;

    public static bool Begins(ReadOnlySpan<byte> file) => file.StartsWith([Mark, Start]);

    /// <summary>Null when a segment is cut off, or the file is too short for a picture of its size.</summary>
    public static (int Width, int Height)? Size(ReadOnlySpan<byte> file)
    {
        (int, int)? size = null;
        for (var at = 2; at + 4 <= file.Length;)
        {
            var kind = file[at + 1];
            // files may be padded between their segments
            if (file[at] != Mark || kind is 0 or Mark)
            {
                at++;
                continue;
            }
            var length = BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]);
            if (kind == End || length < 2 || at + 2 + length > file.Length) return null;
            if (kind == Scan) return size;
            if (kind is >= Baseline and <= Progressive) size = SizeOf(file.Slice(at + 4, length - 2), file.Length, kind == Progressive ? 1 : 2);
            at += 2 + length;
        }
        return null;
    }

    /// <param name="leastBits">Every block of the picture takes so many bits in the file.</param>
    private static (int, int)? SizeOf(ReadOnlySpan<byte> frame, int fileBytes, int leastBits)
    {
        if (frame.Length < 6 || frame[5] is 0 or > MostComponents || frame.Length < 6 + 3 * frame[5]) return null;
        var (height, width) = (BinaryPrimitives.ReadUInt16BigEndian(frame[1..]), BinaryPrimitives.ReadUInt16BigEndian(frame[3..]));
        int across = 1, down = 1, parts = 0;
        for (var i = 0; i < frame[5]; i++)
        {
            var (h, v) = (frame[7 + 3 * i] >> 4, frame[7 + 3 * i] & 15);
            (across, down, parts) = (Math.Max(across, h), Math.Max(down, v), parts + h * v);
        }
        if (width == 0 || height == 0 || parts == 0) return null;
        var blocks = (long)(width / BlockSide) * (height / BlockSide) * parts / (across * down);
        return blocks * leastBits <= fileBytes * 8L ? (width, height) : null;
    }
}
