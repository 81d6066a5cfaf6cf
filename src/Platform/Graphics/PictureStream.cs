namespace Platform;

/// <summary>A file in memory for a reader that would go on for ever at the end of one that was cut off.</summary>
internal sealed class PictureStream(byte[] file) : MemoryStream(file, writable: false)
{
    // readers look a little ahead
    private const int MostVainReads = 8;

    private int vain;

    public override int Read(byte[] buffer, int offset, int count) => Checked(base.Read(buffer, offset, count), wanted: count);
    public override int Read(Span<byte> buffer) => Checked(base.Read(buffer), buffer.Length);

    public override int ReadByte()
    {
        var value = base.ReadByte();
        if (value < 0) Checked(0, wanted: 1);
        return value;
    }

    private int Checked(int read, int wanted)
    {
        if (read < wanted && ++vain > MostVainReads) throw new EndOfStreamException("The picture has no end.");
        return read;
    }
}
