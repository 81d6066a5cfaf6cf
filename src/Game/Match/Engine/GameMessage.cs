using Google.Protobuf;
using Schema;

namespace HV;

/// <summary>One message of the match engine. Valid only while its listeners are called: they keep what they parse, or a copy.</summary>
public sealed class GameMessage
{
    /// <summary>The opcode stands before the payload.</summary>
    internal const int HeaderSize = 2;

    public ushort OpCode { get; internal set; }
    public ByteBuffer buffer { get; internal set; } = new();

    /// <summary>Where the payload begins.</summary>
    public int Offset { get; internal set; }

    public ReadOnlySpan<byte> Payload => buffer.Content[Offset..];

    public T Parse<T>() where T : IMessage<T>, new() => Records.Read<T>(Payload);

    /// <summary>The receiver gives the message back to its pool when it is done.</summary>
    public T ParseFromPool<T>() where T : IMessage<T>, IRecycleable, new()
    {
        var message = ObjectPool<T>.Instance.GetFromPool();
        message.MergeFrom(Payload);
        return message;
    }

    public byte[] GetBufferBytes() => Payload.ToArray();

    /// <summary>A copy of the payload from the pool of frame buffers.</summary>
    public Google.FlatBuffers.ByteBuffer flatByteBuffer
    {
        get
        {
            var copy = FlatBuffers.ByteBufferPool.Create(Payload.Length);
            Payload.CopyTo(copy.ToArraySegment(0, Payload.Length).AsSpan());
            return copy;
        }
    }
}
