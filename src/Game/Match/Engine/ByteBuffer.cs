namespace HV;

/// <summary>Bytes that grow and keep their memory when they are emptied.</summary>
public sealed class ByteBuffer : IRecycleable
{
    private byte[] bytes = new byte[64];

    public int Length { get; private set; }

    /// <summary>Where the next write goes.</summary>
    public int Position { get; private set; }

    public ReadOnlySpan<byte> Content => bytes.AsSpan(0, Length);

    /// <summary>The bytes of a number of this machine, low byte first.</summary>
    public static byte[] LittleEndian(byte[] number) => BitConverter.IsLittleEndian ? number : [.. Enumerable.Reverse(number)];

    /// <summary>New bytes are zero.</summary>
    public void SetLength(int length)
    {
        if (length > bytes.Length) Array.Resize(ref bytes, Math.Max(length, bytes.Length * 2));
        if (length > Length) bytes.AsSpan(Length..length).Clear();
        Length = length;
        Position = Math.Min(Position, length);
    }

    public void Write(ReadOnlySpan<byte> data)
    {
        var end = Position + data.Length;
        if (end > Length) SetLength(end);
        data.CopyTo(bytes.AsSpan(Position));
        Position = end;
    }

    public void OnCreateFromPool() { }
    public void OnReleaseToPool() => SetLength(0);
}
