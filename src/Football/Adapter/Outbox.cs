/*
 * Turns opcodes with an empty, raw, protobuf or number-list payload into calls of one delegate.
 * Messages are serialised into a shared buffer that the next one overwrites, so a receiver must be
 * done with the span when it returns, and sends must not overlap.
 */
using Google.Protobuf;

namespace Football;

/// <summary>Sends messages to the game through one reused buffer.</summary>
internal sealed class Outbox(MessageReader send)
{
    private byte[] buffer = new byte[1024];

    public void Send(OpCode code) => send((ushort)code, default);

    public void Send(OpCode code, ReadOnlySpan<byte> payload) => send((ushort)code, payload);

    public void Send(OpCode code, IMessage message)
    {
        var size = message.CalculateSize();
        if (size > buffer.Length) buffer = new byte[size * 2];
        // WriteTo demands a span of exactly the message's size, hence the slice.
        var payload = buffer.AsSpan(0, size);
        message.WriteTo(payload);
        send((ushort)code, payload);
    }

    public void Send(OpCode code, params ReadOnlySpan<int> values)
    {
        var message = new IntValues();
        foreach (var value in values) message.Values.Add(value);
        Send(code, message);
    }

    public void SendFloats(OpCode code, params ReadOnlySpan<float> values)
    {
        var message = new FloatValues();
        foreach (var value in values) message.Values.Add(value);
        Send(code, message);
    }
}
