using EngineMessages;
using RingNode = System.Collections.Generic.LinkedListNode<HV.ReplayFrameData>;

namespace HV;

/// <summary>The last twenty seconds of a match, and the ways to cut a stretch out of them. Every walk stops at the ends of the ring.</summary>
public sealed class ReplayRing
{
    /// <summary>Seconds of play in one frame.</summary>
    public const float aiframeDt = .01f;

    /// <summary>So many frames are kept.</summary>
    public const int duration = 2000;

    /// <summary>Oldest first.</summary>
    public LinkedList<ReplayFrameData> messages { get; } = [];

    public RingNode Newest => messages.Last ?? throw new InvalidOperationException("No frame was recorded.");

    /// <summary>Names the newest frame for later, when its entry may hold another. -1 before the first.</summary>
    public int NewestFrame => messages.Last?.Value.frame.FrameCount ?? -1;

    /// <summary>The last shot, or the newest frame when there was none.</summary>
    public RingNode Shot => Last(OpCode.ScSfxShoot, Newest);

    /// <summary>Makes all that recording will need.</summary>
    public static void Reserve()
    {
        ObjectPool<ReplayFrameData>.Instance.Capacity = duration;
        ObjectPool<ReplayFrameDetailData>.Instance.Capacity = duration / 10;
        FlatBuffers.ByteBufferPool.Reserve(duration);
    }

    /// <summary>So many frames later, or earlier when it is negative.</summary>
    [return: NotNullIfNotNull(nameof(data))]
    public static RingNode? CalculateOffset(RingNode? data, int offset)
    {
        for (var left = Math.Abs(offset); left > 0 && (offset > 0 ? data?.Next : data?.Previous) is { } next; left--) data = next;
        return data;
    }

    /// <summary>So many seconds later, or earlier when they are negative.</summary>
    public static RingNode Shift(RingNode node, float seconds) => CalculateOffset(node, (int)MathF.Round(seconds / aiframeDt));

    /// <summary>The nearest frame at or before the start that fits; the start itself when none does.</summary>
    public static RingNode FindKeyFramLast(RingNode start, Predicate<ReplayFrameData> condition)
    {
        for (var node = start; node != null; node = node.Previous)
            if (condition(node.Value)) return node;
        return start;
    }

    public static RingNode Last(OpCode code, RingNode from) => FindKeyFramLast(from, entry => entry.Has(code));

    public static bool IsLater(RingNode node, RingNode than) => node.Value.frame.FrameCount > than.Value.frame.FrameCount;
    public static RingNode Later(RingNode one, RingNode other) => IsLater(one, other) ? one : other;
    public static RingNode Earlier(RingNode one, RingNode other) => IsLater(one, other) ? other : one;

    /// <summary>The first frame after ball and men were last put in place for a restart.</summary>
    public static RingNode RemoveNeedless(RingNode start, RingNode end) =>
        RemoveNeedless(start, end, static entry => entry.Has(OpCode.SNotifyPrepareSetPieceEvent));

    /// <summary>The frame after the last one with events that fits, else the start. The frame just before the end is not asked.</summary>
    public static RingNode RemoveNeedless(RingNode start, RingNode end, Predicate<ReplayFrameData> condition)
    {
        var result = start;
        for (var node = start; node != end && node.Next is { } next && next != end; node = next)
            if (node.Value.events != null && condition(node.Value)) result = next;
        return result;
    }

    /// <summary>From the start up to the end, which is left out.</summary>
    public static List<ReplayFrameData> Between(RingNode start, RingNode end)
    {
        List<ReplayFrameData> entries = [];
        for (var node = start; node != null && node != end; node = node.Next) entries.Add(node.Value);
        return entries;
    }

    /// <summary>The frame with this number, or the oldest when it has left the ring.</summary>
    public RingNode At(int frame) => FindKeyFramLast(Newest, entry => entry.frame.FrameCount <= frame || entry.Node.Previous == null);

    /// <summary>Keeps the frame with its buffer; the oldest makes room.</summary>
    public void Append(FrameDetail frame)
    {
        if (messages.Count == duration)
        {
            var oldest = messages.First!.Value;
            messages.RemoveFirst();
            ObjectPool<ReplayFrameData>.Instance.Release(oldest);
        }
        var entry = ObjectPool<ReplayFrameData>.Instance.GetFromPool();
        entry.frame = frame;
        messages.AddLast(entry.Node);
    }

    /// <summary>Leaves frames and pools to the collector, so that the menu does not carry them.</summary>
    public void Drop()
    {
        ObjectPool<ReplayFrameData>.Instance.Capacity = 0;
        ObjectPool<ReplayFrameDetailData>.Instance.Capacity = 0;
        messages.Clear();
    }
}
