using EngineMessages;
using Football;
using Google.FlatBuffers;
using Google.Protobuf;

namespace Bench.Figures;

/// <summary>A stretch of a real match, as the engine sent it.</summary>
internal static class PlayedFrames
{
    /// <param name="skip">Steps of a hundredth of a second before the first frame that is kept.</param>
    public static List<FrameDetail> Record(int skip, int count)
    {
        var frames = new List<FrameDetail>();
        Library.set_message_reader((code, payload) =>
        {
            if (code == (ushort)OpCode.FrameDetail && skip-- <= 0) frames.Add(FrameDetail.GetRootAsFrameDetail(new ByteBuffer(payload.ToArray())));
        });
        Send(OpCode.StartMatch, MatchBatch.SampleMatch.Config(90, 78, 78));
        Send(OpCode.RequestData, new InputData { NeedFramecount = skip + count });
        Send(OpCode.RequestData, new InputData { Events = { new InputEvent { Type = InputEventType.KeyDown, Func = InputFunction.Stop } } });
        Library.match_init("", 0);
        return frames;
    }

    private static void Send(OpCode code, IMessage message) => Library.send_message((ushort)code, message.ToByteArray());
}
