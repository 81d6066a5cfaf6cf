using EngineMessages;
using Google.FlatBuffers;

namespace HV;

/// <summary>One recorded frame. It owns the frame's buffer until it is released.</summary>
public sealed class ReplayFrameData : IRecycleable
{
    public ReplayFrameData() => Node = new(this);

    /// <summary>Its place in the ring, kept with it so that recording allocates nothing.</summary>
    public LinkedListNode<ReplayFrameData> Node { get; }

    public FrameDetail frame { get; set; }

    /// <summary>Null when nothing was told during this frame.</summary>
    public ReplayFrameDetailData? events { get; private set; }

    /// <summary>In the scene's axes.</summary>
    public Vector3 Ball => new Vector3(frame.GetBallPosRotationBytes()).ToScene();

    private ReplayFrameDetailData Record => events ??= ObjectPool<ReplayFrameDetailData>.Instance.GetFromPool();

    public bool Has(OpCode code) => events != null && events.opcode.Contains(code);

    public void AddEvent(OpCode code)
    {
        if (!Has(code)) Record.opcode.Add(code);
    }

    public void AddEvent(int eventType) => Record.eventType = eventType;

    public Offset<CompactFrameDetail> ToProto(FlatBufferBuilder builder) => FramePacking.Pack(builder, frame, events);

    public void OnCreateFromPool() { }

    public void OnReleaseToPool()
    {
        if (frame.ByteBuffer is { } buffer) FlatBuffers.ByteBufferPool.Release(buffer);
        if (events != null) ObjectPool<ReplayFrameDetailData>.Instance.Release(events);
        frame = default;
        events = null;
    }
}
