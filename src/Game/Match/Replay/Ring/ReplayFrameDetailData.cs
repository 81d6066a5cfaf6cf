namespace HV;

/// <summary>What the engine told while one frame was the newest.</summary>
public sealed class ReplayFrameDetailData : IRecycleable
{
    /// <summary>The values of <see cref="eventType"/>.</summary>
    public const int NoKick = -1, FreeKickOrPenalty = 1, Corner = 2;

    /// <summary>Each code once, in the order of their coming.</summary>
    public List<OpCode> opcode { get; } = new(4);

    /// <summary>The set piece that was kicked in this frame.</summary>
    public int eventType { get; set; } = NoKick;

    public void OnCreateFromPool() { }

    public void OnReleaseToPool()
    {
        opcode.Clear();
        eventType = NoKick;
    }
}
