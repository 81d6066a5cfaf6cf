using System.Buffers;

namespace Football;

/// <summary>Messages on their way from the game's thread to the engine's, copied and in order.</summary>
internal sealed class Inbox
{
    private readonly Queue<(ushort Opcode, byte[] Buffer, int Length)> waiting = new();
    private bool resting;

    /// <summary>All messages are dealt with, and the engine's thread waits for the next.</summary>
    public bool Resting
    {
        get
        {
            lock (waiting) return resting && waiting.Count == 0;
        }
    }

    public void Put(ushort opcode, ReadOnlySpan<byte> payload)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(payload.Length);
        payload.CopyTo(buffer);
        lock (waiting)
        {
            waiting.Enqueue((opcode, buffer, payload.Length));
            Monitor.Pulse(waiting);
        }
    }

    /// <summary>Waits for the next message and hands it on.</summary>
    public void Take(MessageReader reader)
    {
        (ushort Opcode, byte[] Buffer, int Length) message;
        lock (waiting)
        {
            resting = true;
            while (waiting.Count == 0) Monitor.Wait(waiting);
            resting = false;
            message = waiting.Dequeue();
        }
        try
        {
            reader(message.Opcode, message.Buffer.AsSpan(0, message.Length));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(message.Buffer);
        }
    }
}
