using EngineMessages;
using Google.FlatBuffers;

namespace Schema.Tests;

public class FrameWriterTests
{
    private readonly FrameWriter writer = new(players: 22, verticesPerNet: 200);

    private FrameDetail Read() => FrameDetail.GetRootAsFrameDetail(new ByteBuffer(writer.Payload.ToArray()));

    [Fact]
    public void A_full_frame_reads_back_and_fits_a_pooled_buffer()
    {
        writer.SetPlayerCounts(11, 11);
        writer.PlayerPositions[21] = new(1, 2, 3);
        writer.PlayerRotations[22 * 16 - 1] = new(4, 5, 6, 7);
        writer.OfficialPositions[2] = new(8, 9, 10);
        writer.OfficialRotations[3 * 16 - 1] = new(11, 12, 13, 14);
        writer.Ball[9] = 15;
        writer.NetVertices[1199] = 16;
        writer.Select([7, 3]);
        writer.MatchTime = 2_761_500;
        writer.FrameCount = 4711;
        writer.BallTouchNet = true;

        var frame = Read();
        Assert.InRange(writer.Payload.Length, 1, 16383);
        Assert.Equal([11, 11], frame.GetPlayercountArray());
        Assert.Equal([1, 2, 3], frame.GetPlayerPosBytes()[^3..]);
        Assert.Equal([4, 5, 6, 7], frame.GetPlayerRotationBytes()[^4..]);
        Assert.Equal([8, 9, 10], frame.GetOfficialPosBytes()[^3..]);
        Assert.Equal([11, 12, 13, 14], frame.GetOfficialRotationBytes()[^4..]);
        Assert.Equal(15, frame.BallPosRotation(9));
        Assert.Equal(1200, frame.GoalNetVerticesLength);
        Assert.Equal(16, frame.GoalNetVertices(1199));
        Assert.Equal([7, 3], frame.GetSelectedPlayerIdsArray());
        Assert.Equal((2_761_500ul, 4711, true), (frame.MatchTime, frame.FrameCount, frame.BallTouchNet));
        Assert.Equal(0, frame.DebugsLength);
    }

    [Fact]
    public void A_player_sent_off_shortens_the_lists_and_they_can_grow_again()
    {
        writer.SetPlayerCounts(11, 10);
        writer.Select([]);
        var frame = Read();
        Assert.Equal((21 * 3, 21 * 64, 0), (frame.PlayerPosLength, frame.PlayerRotationLength, frame.SelectedPlayerIdsLength));

        writer.SetPlayerCounts(11, 11);
        Assert.Equal(22, writer.PlayerPositions.Length);
        Assert.Throws<ArgumentOutOfRangeException>(() => writer.SetPlayerCounts(12, 11));
    }

    [Theory]
    [InlineData(-54.999f, "-55.00")]
    [InlineData(7.25f, "+07.25")]
    public void The_offside_line_is_told_as_text_until_it_is_taken_back(float x, string text)
    {
        writer.ShowOffsideLine(x);
        Assert.Equal((1, "offside_line", text), (Read().DebugsLength, Read().Debugs(0)!.Value.Key, Read().Debugs(0)!.Value.Val));
        writer.ShowOffsideLine(null);
        Assert.Equal(0, Read().DebugsLength);
    }

    [Fact]
    public void Writing_a_frame_allocates_nothing()
    {
        Write(0);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 1; i < 100; i++) Write(i);
        }));

        void Write(int i)
        {
            writer.SetPlayerCounts(11, 10 + i % 2);
            writer.PlayerPositions.Fill(new(i, i, 0));
            writer.PlayerRotations.Fill(new(0, 0, 0, 1));
            writer.NetVertices.Fill(i);
            writer.Select([i % 22]);
            writer.FrameCount = i;
            writer.MatchTime = (ulong)i * 10;
        }
    }
}
