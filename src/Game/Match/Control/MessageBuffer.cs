using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>An engine message that waits until its moment of the match is shown.</summary>
internal readonly record struct MessageBuffer(OpCode opcode, IMessage? content, FrameDetail frame)
{
    /// <summary>A frame with marks for developers is shown even when a newer one is due.</summary>
    public bool HasDebugs { get; } = opcode == OpCode.FrameDetail && frame.DebugsLength > 0;
}
