using Google.Protobuf;

namespace HV;

/// <summary>The road between the game and its match engine. Messages reach all listeners once a frame, in the engine's order.</summary>
public sealed class Connection : Singleton<Connection>
{
    private readonly List<Action<GameMessage>> listeners = [];
    private readonly MessagePool _messagePool = new();
    private readonly Action<GameMessage> receive;
    private byte[] outgoing = new byte[1024];

    public Connection() => receive = ReceiveMessage;

    /// <summary>The engine runs in this process.</summary>
    public bool Connected => true;

    public void AddListener(Action<GameMessage> listener) => listeners.Add(listener);
    public void RemoveListener(Action<GameMessage> listener) => listeners.Remove(listener);

    /// <summary>Forgets what an earlier match left behind.</summary>
    public void Connect() => _messagePool.Clear();

    public void Disconnect() => _messagePool.Clear();

    public void OnUpdate(float deltaTime) => _messagePool.Dispatch(receive);

    public void WriteMessage(OpCode opcode) => SoccerMatchAI.SendMessage((ushort)opcode, []);

    public void WriteMessage(OpCode opcode, IMessage message)
    {
        var size = message.CalculateSize();
        if (size > outgoing.Length) outgoing = new byte[size * 2];
        var payload = outgoing.AsSpan(0, size);
        message.WriteTo(payload);
        SoccerMatchAI.SendMessage((ushort)opcode, payload);
    }

    /// <summary>How many messages wait for the next frame.</summary>
    internal int Waiting => _messagePool.Count;

    /// <summary>From the engine's thread.</summary>
    internal void Append(ByteBuffer message) => _messagePool.Append(message);

    /// <summary>What one listener throws is logged; the others get the message all the same.</summary>
    private void ReceiveMessage(GameMessage message)
    {
        for (var i = 0; i < listeners.Count; i++)
        {
            try
            {
                listeners[i](message);
            }
            catch (Exception e)
            {
                Faults.Report(null, $"engine message {(OpCode)message.OpCode}", e);
            }
        }
    }
}
