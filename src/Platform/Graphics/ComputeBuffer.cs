using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Records that programs on the graphics card read and change. What they change is not read back.</summary>
public sealed class ComputeBuffer(int count, int stride) : Twinned
{
    /// <summary>What was last set.</summary>
    public byte[] Bytes { get; } = new byte[count * stride];

    /// <summary>Grows with each <see cref="Set"/>.</summary>
    public int Version { get; private set; }

    private protected override long TwinBytes => Bytes.Length;

    public void Set<T>(ReadOnlySpan<T> records) where T : unmanaged
    {
        MemoryMarshal.AsBytes(records).CopyTo(Bytes);
        Version++;
    }
}
