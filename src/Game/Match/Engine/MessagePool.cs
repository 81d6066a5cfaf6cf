using System.Buffers.Binary;

namespace HV;

/// <summary>Engine messages on their way to the main thread: one list fills while the other is handed out.</summary>
public sealed class MessagePool
{
    // also the lock; a message that is handed out leaves an empty place
    private readonly List<ByteBuffer?>[] _messages = [[], []];
    private readonly GameMessage _tempMessage = new() { Offset = GameMessage.HeaderSize };
    private int _currentBuffer;

    /// <summary>How many messages wait.</summary>
    public int Count
    {
        get
        {
            lock (_messages) return _messages[_currentBuffer].Count;
        }
    }

    public void Append(ByteBuffer message)
    {
        lock (_messages) _messages[_currentBuffer].Add(message);
    }

    /// <summary>Hands out everything that came since the last time; what arrives meanwhile waits.</summary>
    public void Dispatch(Action<GameMessage>? handler)
    {
        List<ByteBuffer?> batch;
        lock (_messages)
        {
            batch = _messages[_currentBuffer];
            if (batch.Count == 0) return;
            _currentBuffer = 1 - _currentBuffer;
        }
        // the handler may clear the pool, and with it this batch
        for (var i = 0; i < batch.Count; i++)
        {
            var message = batch[i]!;
            batch[i] = null;
            Deliver(message, handler);
        }
        lock (_messages) batch.Clear();
    }

    public void Clear()
    {
        lock (_messages)
            foreach (var list in _messages)
            {
                foreach (var message in list)
                    if (message != null) ObjectPool<ByteBuffer>.Instance.Release(message);
                list.Clear();
            }
    }

    private void Deliver(ByteBuffer message, Action<GameMessage>? handler)
    {
        try
        {
            _tempMessage.OpCode = BinaryPrimitives.ReadUInt16LittleEndian(message.Content);
            _tempMessage.buffer = message;
            handler?.Invoke(_tempMessage);
        }
        catch (Exception e)
        {
            Faults.Report(null, $"engine message {_tempMessage.OpCode}", e);
        }
        ObjectPool<ByteBuffer>.Instance.Release(message);
    }
}
