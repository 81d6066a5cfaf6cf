using Google.Protobuf;

namespace HV;

/// <summary>The road between the game and its match engine. Messages reach all listeners once a frame, in the engine's order.</summary>
public sealed class Connection : Singleton<Connection>
{
    private readonly List<Action<GameMessage>> listeners = [];
    private readonly MessagePool _messagePool = new();
    private readonly Action<GameMessage> receive;
    private byte[] outgoing = new byte[1024];

    /// <summary>Null while the engine runs in this process.</summary>
    private Client? _client;

    public Connection() => receive = ReceiveMessage;

    /// <summary>The connection to an engine in another process broke. Raised on any thread.</summary>
    public event Action<string>? OnServerDisconnect;

    public bool Connected => CommonConfig.LocalMode || _client is { Connected: true };

    public void AddListener(Action<GameMessage> listener) => listeners.Add(listener);
    public void RemoveListener(Action<GameMessage> listener) => listeners.Remove(listener);

    /// <summary>Forgets what an earlier match left behind.</summary>
    public void Connect()
    {
        Disconnect();
        if (CommonConfig.LocalMode) return;
        _client = new Client(nodelay: true);
        _client.OnReceiveMessage += receive;
        _client.OnDisconnectEvent += ServerDisconnected;
        _client.Connect(CommonConfig.ServerIp, CommonConfig.ServerPort);
    }

    public void Disconnect()
    {
        _messagePool.Clear();
        _client?.Disconnect();
        _client = null;
    }

    public void OnUpdate(float deltaTime)
    {
        if (CommonConfig.LocalMode) _messagePool.Dispatch(receive);
        else _client?.DispatchMessage();
    }

    public void WriteMessage(OpCode opcode, IMessage? message = null)
    {
        if (CommonConfig.LocalMode) HandOver(opcode, message);
        else if (Connected) _client!.WriteMessage(opcode, message);
        else Log.Error($"send msg {opcode} error");
    }

    private void HandOver(OpCode opcode, IMessage? message)
    {
        var size = message?.CalculateSize() ?? 0;
        if (size > outgoing.Length) outgoing = new byte[size * 2];
        var payload = outgoing.AsSpan(0, size);
        message?.WriteTo(payload);
        SoccerMatchAI.SendMessage((ushort)opcode, payload);
    }

    /// <summary>From the engine's thread.</summary>
    internal void Append(ByteBuffer message) => _messagePool.Append(message);

    private void ServerDisconnected(string reason) => OnServerDisconnect?.Invoke(reason);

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
