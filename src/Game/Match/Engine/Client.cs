using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;
using Google.Protobuf;

namespace HV;

/// <summary>
/// Reaches a match engine in another process. On the wire a message is the length of what follows, the opcode and the payload;
/// both numbers have 16 bits, low byte first. A client connects once.
/// </summary>
public sealed class Client(bool nodelay)
{
    private const int MAX_BUFFER_SIZE = 1048576;
    private const int LengthSize = 2, LongestPayload = ushort.MaxValue - GameMessage.HeaderSize;

    private readonly MessagePool _messagePool = new();

    /// <summary>Written one after the other. When it is completed and empty, the sending side is shut down.</summary>
    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>();

    private string _host = "";
    private long _connected;
    private volatile bool _resetReadBuffer;

    /// <summary>Raised within <see cref="DispatchMessage"/>.</summary>
    public event Action<GameMessage>? OnReceiveMessage;

    /// <summary>The connection broke; raised once, on any thread, with host and reason.</summary>
    public event Action<string>? OnDisconnectEvent;

    public bool Connected => Interlocked.Read(ref _connected) == 1;

    internal int Waiting => _messagePool.Count;

    /// <summary>Tries each address of the host in turn, and blocks meanwhile.</summary>
    public bool Connect(string host, int port)
    {
        _host = host;
        return AddressesOf(host).Any(address => Connect(address, port));
    }

    public bool Connect(IPAddress address, int port)
    {
        Log.Info($"Client.Connect {address}:{port}");
        TcpClient? socket = null;
        try
        {
            socket = new TcpClient(address.AddressFamily) { NoDelay = nodelay };
            socket.Connect(address, port);
        }
        catch (Exception e) when (e is SocketException or ArgumentException)
        {
            Log.Info(e.Message);
            socket?.Dispose();
            return false;
        }
        Interlocked.Exchange(ref _connected, 1);
        var stream = socket.GetStream();
        Task.Run(() => Read(stream));
        Task.Run(() => Write(stream));
        return true;
    }

    public void WriteMessage(OpCode opcode, IMessage? message = null)
    {
        if (!Connected)
        {
            Log.Info("no connect before write msg");
            return;
        }
        var size = message?.CalculateSize() ?? 0;
        if (size > LongestPayload)
        {
            Log.Error($"{opcode} has {size} bytes and is too long to be sent.");
            return;
        }
        var frame = new byte[LengthSize + GameMessage.HeaderSize + size];
        BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)(frame.Length - LengthSize));
        BinaryPrimitives.WriteUInt16LittleEndian(frame.AsSpan(LengthSize), (ushort)opcode);
        message?.WriteTo(frame.AsSpan(frame.Length - size));
        outgoing.Writer.TryWrite(frame);
    }

    /// <summary>On the main thread. What came before the connection broke is not delivered.</summary>
    public void DispatchMessage()
    {
        if (Connected) _messagePool.Dispatch(OnReceiveMessage);
    }

    /// <summary>What was written is still sent. This is not reported as a broken connection.</summary>
    public void Disconnect()
    {
        Interlocked.Exchange(ref _connected, 0);
        outgoing.Writer.TryComplete();
    }

    /// <summary>Forgets all that has arrived, also the beginning of a message.</summary>
    public void ClearBuffer()
    {
        _messagePool.Clear();
        _resetReadBuffer = true;
    }

    private static IPAddress[] AddressesOf(string host)
    {
        try
        {
            return IPAddress.TryParse(host, out var address) ? [address] : Dns.GetHostAddresses(host);
        }
        catch (Exception e) when (e is SocketException or ArgumentException)
        {
            Log.Info(e.Message);
            return [];
        }
    }

    private async Task Read(NetworkStream stream)
    {
        var buffer = new byte[MAX_BUFFER_SIZE];
        var held = 0;
        try
        {
            while (await stream.ReadAsync(buffer.AsMemory(held)) is > 0 and var count)
            {
                var from = _resetReadBuffer ? held : 0;
                _resetReadBuffer = false;
                var rest = Decode(buffer.AsSpan(from..(held + count)));
                rest.CopyTo(buffer);
                held = rest.Length;
            }
            ReportBroken("bytesRead > 0");
        }
        catch (Exception e)
        {
            ReportBroken(e.Message);
        }
        stream.Socket.Dispose();
    }

    /// <summary>Queues the whole messages and answers what is left.</summary>
    private ReadOnlySpan<byte> Decode(ReadOnlySpan<byte> bytes)
    {
        while (BinaryPrimitives.TryReadUInt16LittleEndian(bytes, out var length) && LengthSize + length <= bytes.Length)
        {
            if (length < GameMessage.HeaderSize) throw new InvalidDataException("A message has no opcode.");
            var message = ObjectPool<ByteBuffer>.Instance.GetFromPool();
            message.Write(bytes.Slice(LengthSize, length));
            _messagePool.Append(message);
            bytes = bytes[(LengthSize + length)..];
        }
        return bytes;
    }

    private async Task Write(NetworkStream stream)
    {
        try
        {
            await foreach (var frame in outgoing.Reader.ReadAllAsync()) await stream.WriteAsync(frame);
            stream.Socket.Shutdown(SocketShutdown.Send);
        }
        catch (Exception e)
        {
            ReportBroken(e.Message);
            stream.Socket.Dispose();
        }
    }

    private void ReportBroken(string reason)
    {
        outgoing.Writer.TryComplete();
        if (Interlocked.Exchange(ref _connected, 0) == 0) return;
        Log.Warn($"OnDisconnected from {_host} {GetHashCode()} for {reason}");
        OnDisconnectEvent?.Invoke($"{_host}:{reason}");
    }
}
