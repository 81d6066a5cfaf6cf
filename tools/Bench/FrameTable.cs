using System.Diagnostics;
using System.Numerics;
using EngineMessages;
using FlatBuffers;
using Schema;

namespace Bench;

/// <summary>What the match engine and the game do with every frame: write it in place, copy it into a pooled buffer, read every value.</summary>
public sealed class FrameTable : IBenchmark
{
    private const int Players = 22;
    private const int Frames = 20_000;
    private const int Rounds = 5;

    private readonly FrameWriter writer = new(Players, verticesPerNet: 200);
    private float sum;

    public string Name => "frame-table";

    public void Run(string[] args)
    {
        ByteBufferPool.Reserve(1);
        Measure("write", Write);
        Measure("copy and read", Read);
        // a sum that nobody uses would let the compiler skip the reading
        GC.KeepAlive(sum);
    }

    /// <summary>The best of several rounds: other programs only ever add time.</summary>
    private static void Measure(string what, Action<int> frame)
    {
        for (var i = 0; i < Frames; i++) frame(i);
        var best = double.MaxValue;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var round = 0; round < Rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < Frames; i++) frame(i);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMicroseconds / Frames);
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Console.WriteLine($"{what}: {(double)allocated / (Rounds * Frames):0.###} bytes allocated, {best:0.00} us a frame");
    }

    private void Write(int i)
    {
        writer.SetPlayerCounts(Players / 2, Players / 2);
        writer.PlayerPositions.Fill(new Vector3(i, 1, 2));
        writer.PlayerRotations.Fill(Quaternion.Identity);
        writer.OfficialPositions.Fill(new Vector3(i, 3, 4));
        writer.OfficialRotations.Fill(Quaternion.Identity);
        writer.NetVertices.Fill(i);
        writer.Ball.Fill(i);
        writer.Select([i % Players]);
        writer.MatchTime = (ulong)i * 10;
        writer.FrameCount = i;
    }

    private void Read(int i)
    {
        var payload = writer.Payload;
        var buffer = ByteBufferPool.Create(payload.Length);
        payload.CopyTo(buffer.ToArraySegment(0, payload.Length));
        var frame = FrameDetail.GetRootAsFrameDetail(buffer);
        sum += Sum(frame.GetPlayerPosBytes()) + Sum(frame.GetPlayerRotationBytes())
            + Sum(frame.GetOfficialPosBytes()) + Sum(frame.GetOfficialRotationBytes())
            + Sum(frame.GetGoalNetVerticesBytes()) + Sum(frame.GetBallPosRotationBytes())
            + frame.SelectedPlayerIds(0) + frame.MatchTime + frame.FrameCount;
        ByteBufferPool.Release(buffer);
    }

    private static float Sum(ReadOnlySpan<float> values)
    {
        var sum = 0f;
        foreach (var value in values) sum += value;
        return sum;
    }
}
