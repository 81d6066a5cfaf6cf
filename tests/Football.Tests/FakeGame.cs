using Google.FlatBuffers;
using Google.Protobuf;

namespace Football.Tests;

/// <summary>Stands in for the game: asks for frames and keeps all that the engine says.</summary>
internal sealed class FakeGame
{
    public sealed record Message(OpCode Code, byte[] Payload, int Frame)
    {
        public T As<T>() where T : IMessage<T>, new() => new MessageParser<T>(() => new T()).ParseFrom(Payload);

        public int First => As<IntValues>().Values[0];

        /// <summary>The kind of restart, for messages that have one.</summary>
        public GameMode Mode => Code switch
        {
            OpCode.SNotifyOverSideEvent => (GameMode)As<BallOverSideEvent>().SetpieceMode,
            OpCode.SNotifyPrepareSetPieceEvent => As<PrepareSetPieceEvent>().Gamemode,
            OpCode.SNotifyStartSetPieceEvent => As<StartSetPieceEvent>().Gamemode,
            OpCode.SNotifyFoulEvent => As<FoulEvent>().GameMode,
            _ => GameMode.Normal,
        };
    }

    private readonly Engine engine;
    private byte[]? frame;

    public FakeGame(MatchConfig? config = null)
    {
        engine = new(Log.Add, Read);
        if (config is not null) Send(OpCode.StartMatch, config);
    }

    public List<string> Log { get; } = [];
    public List<Message> Messages { get; } = [];
    public int Frames { get; private set; }
    public Engine Engine => engine;
    public Match Match => engine.Match!;

    /// <summary>Whether the bytes of all frames are summed up.</summary>
    public bool Sums { get; init; }

    public ulong Hash { get; private set; } = 14695981039346656037;

    /// <summary>Looks at each frame as it comes.</summary>
    public Action<FrameDetail>? OnFrame { get; set; }

    public void Send(OpCode code, IMessage? message = null) => SendRaw((int)code, message?.ToByteArray() ?? []);

    public void SendRaw(int code, byte[] payload) => engine.Receive((ushort)code, payload);

    public void Ask(int frames, params InputEvent[] events) =>
        Send(OpCode.RequestData, new InputData { NeedFramecount = frames, Events = { events } });

    public void PlayOut(int perRequest = 100)
    {
        while (!Match.Periods.Over && Frames < 300000) Ask(perRequest);
    }

    /// <summary>Plays on until something holds, or fails.</summary>
    public void PlayUntil(Func<bool> done, int most = 100000)
    {
        for (var i = 0; !done(); i++)
        {
            Assert.True(i < most, "it never came to that");
            Ask(1);
        }
    }

    public IEnumerable<Message> All(OpCode code) => Messages.Where(m => m.Code == code);

    private void Read(ushort opcode, ReadOnlySpan<byte> payload)
    {
        if ((OpCode)opcode != OpCode.FrameDetail)
        {
            Messages.Add(new((OpCode)opcode, payload.ToArray(), Frames));
            return;
        }
        Frames++;
        if (Sums)
            foreach (var value in payload) Hash = (Hash ^ value) * 1099511628211;
        if (OnFrame is null) return;
        if (frame is null || frame.Length != payload.Length) frame = new byte[payload.Length];
        payload.CopyTo(frame);
        OnFrame(FrameDetail.GetRootAsFrameDetail(new ByteBuffer(frame)));
    }
}
