using EngineMessages;
using Google.FlatBuffers;

namespace Schema.Tests;

public class FrameTableTests
{
    [Fact]
    public void A_frame_with_only_the_match_time_has_no_players_no_nets_and_no_ball()
    {
        var builder = new FlatBufferBuilder(64);
        FrameDetail.StartFrameDetail(builder);
        FrameDetail.AddMatchTime(builder, 2_761_500);
        FrameDetail.FinishFrameDetailBuffer(builder, FrameDetail.EndFrameDetail(builder));

        var frame = FrameDetail.GetRootAsFrameDetail(new ByteBuffer(builder.SizedByteArray()));
        Assert.Equal((2_761_500ul, 0), (frame.MatchTime, frame.FrameCount));
        Assert.True(frame.GetPlayerPosBytes().IsEmpty);
        Assert.True(frame.GetGoalNetVerticesBytes().IsEmpty);
        Assert.Equal((0, 0, 0), (frame.PlayercountLength, frame.BallPosRotationLength, frame.SelectedPlayerIdsLength));
    }

    [Fact]
    public void A_damaged_frame_throws_and_is_never_read_past_its_end()
    {
        var whole = new FrameWriter(players: 22, verticesPerNet: 200).Payload.ToArray();
        for (var length = 0; length < whole.Length; length += 7)
        {
            var cut = new ByteBuffer(whole[..length]);
            Assert.Throws<ArgumentOutOfRangeException>(() =>
            {
                var frame = FrameDetail.GetRootAsFrameDetail(cut);
                _ = frame.GetGoalNetVerticesBytes().Length + frame.GetPlayerPosBytes().Length + frame.BallPosRotation(9);
            });
        }

        var random = new Random(1);
        for (var i = 0; i < 20_000; i++)
        {
            var damaged = whole.ToArray();
            for (var k = 0; k < 4; k++) damaged[random.Next(120)] = (byte)random.Next(256);
            var fault = Record.Exception(() => { _ = FrameDetail.GetRootAsFrameDetail(new ByteBuffer(damaged)).GetPlayerRotationBytes().Length; });
            Assert.True(fault is null or ArgumentOutOfRangeException, fault?.ToString());
        }
    }
}
