using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace MatchBatch;

/// <summary>A small picture that can draw discs and lines and save itself as PNG.</summary>
internal sealed class Canvas(int width, int height)
{
    private readonly byte[] pixels = new byte[width * height * 3];

    public void Fill(int x0, int y0, int x1, int y1, int colour)
    {
        for (var y = Math.Max(y0, 0); y < Math.Min(y1, height); y++)
            for (var x = Math.Max(x0, 0); x < Math.Min(x1, width); x++)
                Set(x, y, colour);
    }

    public void Disc(float cx, float cy, float radius, int colour)
    {
        for (var y = (int)(cy - radius); y <= cy + radius; y++)
            for (var x = (int)(cx - radius); x <= cx + radius; x++)
                if ((x - cx) * (x - cx) + (y - cy) * (y - cy) <= radius * radius) Set(x, y, colour);
    }

    public void Line(float x0, float y0, float x1, float y1, int colour)
    {
        var steps = (int)Math.Max(Math.Abs(x1 - x0), Math.Abs(y1 - y0)) + 1;
        for (var i = 0; i <= steps; i++) Set((int)(x0 + (x1 - x0) * i / steps), (int)(y0 + (y1 - y0) * i / steps), colour);
    }

    private void Set(int x, int y, int colour)
    {
        if (x < 0 || y < 0 || x >= width || y >= height) return;
        var at = (y * width + x) * 3;
        pixels[at] = (byte)(colour >> 16);
        pixels[at + 1] = (byte)(colour >> 8);
        pixels[at + 2] = (byte)colour;
    }

    public void Save(string path)
    {
        using var file = File.Create(path);
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        head[8] = 8;
        head[9] = 2;
        Chunk(file, "IHDR", head);
        Chunk(file, "IDAT", Compress());
        Chunk(file, "IEND", []);
    }

    private byte[] Compress()
    {
        using var memory = new MemoryStream();
        using (var zip = new ZLibStream(memory, CompressionLevel.Fastest, true))
            for (var y = 0; y < height; y++)
            {
                zip.WriteByte(0);
                zip.Write(pixels, y * width * 3, width * 3);
            }
        return memory.ToArray();
    }

    private static void Chunk(Stream file, string name, byte[] data)
    {
        var body = new byte[data.Length + 4];
        Encoding.ASCII.GetBytes(name, body);
        data.CopyTo(body, 4);
        var number = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(body);
        BinaryPrimitives.WriteUInt32BigEndian(number, Crc(body));
        file.Write(number);
    }

    private static uint Crc(byte[] data)
    {
        var crc = 0xFFFFFFFFu;
        foreach (var value in data)
        {
            crc ^= value;
            for (var bit = 0; bit < 8; bit++) crc = (crc & 1) != 0 ? (crc >> 1) ^ 0xEDB88320 : crc >> 1;
        }
        return ~crc;
    }
}
