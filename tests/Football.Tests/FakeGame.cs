using Google.FlatBuffers;
using Google.Protobuf;

namespace Football.Tests;

/// <summary>Stands in for the game: asks for frames, answers scenes and keeps all that the engine says.</summary>
internal sealed class FakeGame
{
    public sealed record Message(OpCode Code, byte[] Payload, int Frame);

    private readonly Engine engine;
    private ulong hash = 14695981039346656037;

    public FakeGame() => engine = new(Log.Add, Read);

    public List<string> Log { get; } = [];
    public List<Message> Messages { get; } = [];
    public int Frames { get; private set; }
    public Match Match => engine.Match!;
    public bool Stopped => engine.Stopped;

    /// <summary>Looks at each frame as it comes.</summary>
    public Action<FrameDetail>? OnFrame { get; set; }

    /// <summary>Sums up all bytes of all frames.</summary>
    public ulong Hash => hash;

    public void Send(OpCode code, IMessage? message = null) => engine.Receive((ushort)code, message?.ToByteArray() ?? []);

    public void SendRaw(int code, byte[] payload) => engine.Receive((ushort)code, payload);

    public void Ask(int frames, params InputEvent[] events) =>
        Send(OpCode.RequestData, new InputData { NeedFramecount = frames, Events = { events } });

    /// <summary>Runs to the end in requests of varying size.</summary>
    public void PlayOut(int perRequest = 100, int most = 120000)
    {
        while (!Match.Periods.Over && Frames < most) Ask(perRequest);
    }

    public IEnumerable<OpCode> Codes => Messages.Select(m => m.Code);

    public T Last<T>(OpCode code) where T : IMessage<T>, new() => new MessageParser<T>(() => new T()).ParseFrom(Messages.Last(m => m.Code == code).Payload);

    private void Read(ushort opcode, ReadOnlySpan<byte> payload)
    {
        if ((OpCode)opcode != OpCode.FrameDetail)
        {
            Messages.Add(new((OpCode)opcode, payload.ToArray(), Frames));
            return;
        }
        Frames++;
        foreach (var value in payload) hash = (hash ^ value) * 1099511628211;
        OnFrame?.Invoke(FrameDetail.GetRootAsFrameDetail(new ByteBuffer(payload.ToArray())));
    }
}
