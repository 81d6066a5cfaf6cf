using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Platform;

/// <summary>
/// Unpacks the usual kind of PNG: red, green, blue and alpha of eight bits each. All pictures of the game are such files,
/// and this takes less than half the time of a reader for all kinds.
/// </summary>
internal static class PngPixels
{
    private const int Depth = 4, HeadEnd = 33, MostGain = 1032;
    private const uint Head = 0x49484452, Data = 0x49444154, End = 0x49454E44;

    /// <summary>A PNG file of any kind.</summary>
    public static bool Begins(ReadOnlySpan<byte> file) => file.StartsWith((ReadOnlySpan<byte>)[137, 80, 78, 71, 13, 10, 26, 10]);

    public static bool IsUsual(ReadOnlySpan<byte> file) => file.Slice(24, 5).SequenceEqual((ReadOnlySpan<byte>)[8, 6, 0, 0, 0]);

    /// <summary>Width and height of a PNG file of any kind; null when it is too short to hold them.</summary>
    public static (int Width, int Height)? Size(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeadEnd || Number(file[12..]) != Head) return null;
        var (width, height) = ((int)Number(file[16..]), (int)Number(file[20..]));
        return width > 0 && height > 0 && RowBytes(file, width) * height / MostGain <= file.Length ? (width, height) : null;
    }

    /// <summary>A file may hold far more than its picture needs, enough to fill the memory.</summary>
    /// <exception cref="IOException">The file is damaged.</exception>
    public static bool HoldsTooMuch(byte[] file, int width, int height)
    {
        // a picture in passes has more and shorter rows
        var most = (RowBytes(file, width) + Depth * 2) * (height + Depth * 2) * 2;
        using var rows = new ZLibStream(new MemoryStream(Packed(file)), CompressionMode.Decompress);
        var part = new byte[1 << 16];
        for (int read; most >= 0 && (read = rows.Read(part)) > 0;) most -= read;
        return most < 0;
    }

    /// <summary>Bottom row first.</summary>
    /// <exception cref="IOException">The file is damaged.</exception>
    public static byte[] Read(byte[] file, int width, int height)
    {
        using var rows = new ZLibStream(new MemoryStream(Packed(file)), CompressionMode.Decompress);
        var stride = width * Depth;
        var pixels = GC.AllocateUninitializedArray<byte>(stride * height);
        ReadOnlySpan<byte> above = new byte[stride];
        for (var y = height - 1; y >= 0; y--)
        {
            var filter = rows.ReadByte();
            var row = pixels.AsSpan(y * stride, stride);
            rows.ReadExactly(row);
            Restore(filter, row, above);
            above = row;
        }
        return pixels;
    }

    private static long RowBytes(ReadOnlySpan<byte> file, int width)
    {
        var channels = file[25] switch { 2 => 3, 4 => 2, 6 => 4, _ => 1 };
        return ((long)width * file[24] * channels + 7) / 8;
    }

    private static byte[] Packed(ReadOnlySpan<byte> file)
    {
        using var all = new MemoryStream(file.Length);
        for (var at = HeadEnd; at + 12 <= file.Length;)
        {
            var (length, name) = ((int)Number(file[at..]), Number(file[(at + 4)..]));
            if (name == End) return all.ToArray();
            if (length < 0 || length > file.Length - at - 12) break;
            if (name == Data) all.Write(file.Slice(at + 8, length));
            at += length + 12;
        }
        throw new EndOfStreamException("The picture has no end.");
    }

    /// <summary>Each byte was stored as its difference from what its neighbours foretell.</summary>
    private static void Restore(int filter, Span<byte> row, ReadOnlySpan<byte> above)
    {
        switch (filter)
        {
            case 0: break;
            case 1: Left(row); break;
            case 2: Above(row, above); break;
            case 3: Mean(row, above); break;
            case 4: Nearest(row, above); break;
            default: throw new InvalidDataException($"Rows of kind {filter} are unknown.");
        }
    }

    private static void Left(Span<byte> row)
    {
        uint left = 0;
        foreach (ref var pixel in MemoryMarshal.Cast<byte, uint>(row))
        {
            // the four bytes are added each for itself
            const uint low = 0x7F7F7F7F;
            pixel = left = (left & low) + (pixel & low) ^ (left ^ pixel) & ~low;
        }
    }

    private static void Above(Span<byte> row, ReadOnlySpan<byte> above)
    {
        var wide = MemoryMarshal.Cast<byte, Vector<byte>>(row);
        var up = MemoryMarshal.Cast<byte, Vector<byte>>(above);
        for (var i = 0; i < wide.Length; i++) wide[i] += up[i];
        for (var i = wide.Length * Vector<byte>.Count; i < row.Length; i++) row[i] += above[i];
    }

    private static void Mean(Span<byte> row, ReadOnlySpan<byte> above)
    {
        for (var i = 0; i < row.Length; i++) row[i] += (byte)(((i < Depth ? 0 : row[i - Depth]) + above[i]) / 2);
    }

    private static void Nearest(Span<byte> row, ReadOnlySpan<byte> above)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(row);
        var ups = MemoryMarshal.Cast<byte, uint>(above);
        Vector128<short> left = default, corner = default;
        for (var i = 0; i < pixels.Length; i++)
        {
            var up = Wide(ups[i]);
            var (toLeft, toUp) = (up - corner, left - corner);
            var toCorner = Vector128.Abs(toLeft + toUp);
            (toLeft, toUp) = (Vector128.Abs(toLeft), Vector128.Abs(toUp));
            var best = Vector128.ConditionalSelect(Vector128.LessThanOrEqual(toUp, toCorner), up, corner);
            best = Vector128.ConditionalSelect(Vector128.LessThanOrEqual(toLeft, Vector128.Min(toUp, toCorner)), left, best);
            left = Wide(pixels[i]) + best & Vector128.Create((short)255);
            corner = up;
            pixels[i] = Vector128.Narrow(left.AsUInt16(), left.AsUInt16()).AsUInt32().ToScalar();
        }
    }

    private static Vector128<short> Wide(uint pixel) => Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixel).AsByte()).AsInt16();

    private static uint Number(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt32BigEndian(bytes);
}
