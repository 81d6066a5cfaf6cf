using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using EngineMessages;
using Google.FlatBuffers;

namespace Schema;

/// <summary>
/// One finished <see cref="FrameDetail"/> whose values are overwritten in place, so that a frame costs no allocation.
/// The buffer has room for all players; a frame with fewer only shortens its lists.
/// Positions and rotations are in engine axes.
/// </summary>
public sealed class FrameWriter
{
    public const int Officials = 3;

    private const string OffsideKey = "offside_line", MetresFormat = "+00.00;-00.00";

    private readonly byte[] payload;
    private readonly FrameDetail frame;
    private readonly int players;

    // Where the buffer keeps the lengths of the lists that vary.
    private readonly int positionsLength, rotationsLength, selectedLength, debugsLength;

    private readonly int offsideText;

    public FrameWriter(int players, int verticesPerNet)
    {
        this.players = players;
        var builder = new FlatBufferBuilder(16384) { ForceDefaults = true };
        var ball = FrameDetail.CreateBallPosRotationVector(builder, [0, 0, 0, 0, 0, 0, 1, 0, 0, 0]);
        var counts = FrameDetail.CreatePlayercountVector(builder, new int[2]);
        var positions = FrameDetail.CreatePlayerPosVector(builder, new float[players * 3]);
        var rotations = FrameDetail.CreatePlayerRotationVector(builder, new float[players * Rig.Bones.Count * 4]);
        var officialPositions = FrameDetail.CreateOfficialPosVector(builder, new float[Officials * 3]);
        var officialRotations = FrameDetail.CreateOfficialRotationVector(builder, new float[Officials * Rig.Bones.Count * 4]);
        var selected = FrameDetail.CreateSelectedPlayerIdsVector(builder, new int[players]);
        var nets = FrameDetail.CreateGoalNetVerticesVector(builder, new float[2 * verticesPerNet * 3]);
        var offsideLine = builder.CreateString(0f.ToString(MetresFormat, CultureInfo.InvariantCulture));
        var entry = EngineMessages.KeyValuePair.CreateKeyValuePair(builder, builder.CreateString(OffsideKey), offsideLine);
        var debugs = FrameDetail.CreateDebugsVector(builder, [entry]);

        FrameDetail.StartFrameDetail(builder);
        FrameDetail.AddMatchTime(builder, 0);
        FrameDetail.AddBallPosRotation(builder, ball);
        FrameDetail.AddPlayercount(builder, counts);
        FrameDetail.AddPlayerPos(builder, positions);
        FrameDetail.AddPlayerRotation(builder, rotations);
        FrameDetail.AddOfficialPos(builder, officialPositions);
        FrameDetail.AddOfficialRotation(builder, officialRotations);
        FrameDetail.AddSelectedPlayerIds(builder, selected);
        FrameDetail.AddGoalNetVertices(builder, nets);
        FrameDetail.AddDebugs(builder, debugs);
        FrameDetail.AddFrameCount(builder, 0);
        FrameDetail.AddBallTouchNet(builder, false);
        FrameDetail.FinishFrameDetailBuffer(builder, FrameDetail.EndFrameDetail(builder));

        payload = builder.SizedByteArray();
        frame = FrameDetail.GetRootAsFrameDetail(new ByteBuffer(payload));
        positionsLength = payload.Length - positions.Value;
        rotationsLength = payload.Length - rotations.Value;
        selectedLength = payload.Length - selected.Value;
        debugsLength = payload.Length - debugs.Value;
        offsideText = payload.Length - offsideLine.Value + sizeof(int);
        SetPlayerCounts(players / 2, players - players / 2);
        Select([]);
        ShowOffsideLine(null);
    }

    /// <summary>The message's payload as it stands. The next frame overwrites it.</summary>
    public ReadOnlySpan<byte> Payload => payload;

    /// <summary>Position (3), rotation (4) and velocity (3).</summary>
    public Span<float> Ball => frame.GetBallPosRotationBytes();

    /// <summary>One for each player on the pitch, the home team's first.</summary>
    public Span<Vector3> PlayerPositions => MemoryMarshal.Cast<float, Vector3>(frame.GetPlayerPosBytes());

    /// <summary>One for each bone of each player on the pitch.</summary>
    public Span<Quaternion> PlayerRotations => MemoryMarshal.Cast<float, Quaternion>(frame.GetPlayerRotationBytes());

    /// <summary>The referee, then the linesmen.</summary>
    public Span<Vector3> OfficialPositions => MemoryMarshal.Cast<float, Vector3>(frame.GetOfficialPosBytes());

    public Span<Quaternion> OfficialRotations => MemoryMarshal.Cast<float, Quaternion>(frame.GetOfficialRotationBytes());

    /// <summary>Both nets, three floats a vertex.</summary>
    public Span<float> NetVertices => frame.GetGoalNetVerticesBytes();

    /// <summary>The match clock in milliseconds.</summary>
    public ulong MatchTime
    {
        get => frame.MatchTime;
        set => frame.MutateMatchTime(value);
    }

    public int FrameCount
    {
        get => frame.FrameCount;
        set => frame.MutateFrameCount(value);
    }

    public bool BallTouchNet
    {
        get => frame.BallTouchNet;
        set => frame.MutateBallTouchNet(value);
    }

    /// <summary>How many players of each team are on the pitch; the lists of players change their length with it.</summary>
    public void SetPlayerCounts(int home, int away)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(home);
        ArgumentOutOfRangeException.ThrowIfNegative(away);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(home + away, players);
        frame.MutatePlayercount(0, home);
        frame.MutatePlayercount(1, away);
        SetLength(positionsLength, (home + away) * 3);
        SetLength(rotationsLength, (home + away) * Rig.Bones.Count * 4);
    }

    /// <summary>The players whom the user controls, the one in hand first.</summary>
    public void Select(ReadOnlySpan<int> playerIds)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(playerIds.Length, players);
        SetLength(selectedLength, playerIds.Length);
        playerIds.CopyTo(frame.GetSelectedPlayerIdsBytes());
    }

    /// <summary>Tells developers where the offside line lies along the pitch; null tells nothing.</summary>
    public void ShowOffsideLine(float? x)
    {
        SetLength(debugsLength, x.HasValue ? 1 : 0);
        x?.TryFormat(payload.AsSpan(offsideText, "+00.00".Length), out _, MetresFormat, CultureInfo.InvariantCulture);
    }

    private void SetLength(int field, int length) => MemoryMarshal.Write(payload.AsSpan(field), length);
}
