using Google.FlatBuffers;

namespace FlatBuffers;

/// <summary>Buffers that engine frames are copied into, reused oldest first. For the main thread only.</summary>
public static class ByteBufferPool
{
    private const int FrameSize = 16384;

    private static readonly Queue<ByteBuffer> buffers = [];
    private static int maxSize = 4096;

    /// <summary>Takes the pool's warnings.</summary>
    public static Action<string> Warn { get; set; } = Console.WriteLine;

    /// <summary>Fills the pool up to this many buffers.</summary>
    public static void Reserve(int count)
    {
        maxSize = Math.Max(maxSize, count);
        while (buffers.Count < count) buffers.Enqueue(new ByteBuffer(FrameSize));
    }

    /// <summary>A buffer of at least this many bytes at position 0. It still holds what its last user wrote.</summary>
    public static ByteBuffer Create(int length)
    {
        if (!buffers.TryDequeue(out var buffer)) return new ByteBuffer(length);
        if (buffer.Length < length) buffer.GrowFront(length);
        buffer.Reset();
        return buffer;
    }

    public static void Release(ByteBuffer buffer)
    {
        if (buffers.Count < maxSize) buffers.Enqueue(buffer);
        else Warn("ByteBufferPool if full!!!");
    }
}
