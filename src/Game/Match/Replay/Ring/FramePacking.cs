/*
 * Turns a full frame and its events into a CompactFrameDetail inside the caller's builder. Pack
 * has each helper write one finished vector or table and return its offset, then ties the offsets
 * together in the closing table. That order is required, as FlatBuffers forbids starting a vector
 * while a table is open. Net vertices keep their full floats.
 */
using System.Buffers;
using System.Runtime.CompilerServices;
using EngineMessages;
using Google.FlatBuffers;

namespace HV;

/// <summary>Writes a frame in the form that highlights keep: places and turns as hundredths in 16 bits, counts and ids in 8.</summary>
internal static class FramePacking
{
    public static Offset<CompactFrameDetail> Pack(FlatBufferBuilder builder, FrameDetail frame, ReplayFrameDetailData? events)
    {
        var ball = Hundredths(builder, frame.GetBallPosRotationBytes());
        var counts = LowBytes(builder, frame.GetPlayercountBytes());
        var places = Hundredths(builder, frame.GetPlayerPosBytes());
        var turns = Hundredths(builder, frame.GetPlayerRotationBytes());
        var officialPlaces = Hundredths(builder, frame.GetOfficialPosBytes());
        var officialTurns = Hundredths(builder, frame.GetOfficialRotationBytes());
        var selected = LowBytes(builder, frame.GetSelectedPlayerIdsBytes());
        var nets = Unchanged(builder, frame.GetGoalNetVerticesBytes());
        var extra = Extra(builder, events);
        return CompactFrameDetail.CreateCompactFrameDetail(
            builder, ball, counts, places, turns, officialPlaces, officialTurns, selected, frame.MatchTime, nets, extra);
    }

    /// <summary>Cut towards zero; what does not fit wraps round.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static VectorOffset Hundredths(FlatBufferBuilder builder, ReadOnlySpan<float> values)
    {
        var packed = ArrayPool<short>.Shared.Rent(values.Length);
        // 12.345 becomes 1234. The range ends near 327.67 either way: 400 gives 40000, which is
        // stored as -25536. NaN and infinities become 0.
        for (var i = 0; i < values.Length; i++) packed[i] = float.IsFinite(values[i]) ? unchecked((short)(int)(values[i] * 100)) : (short)0;
        return Block(builder, packed, values.Length);
    }

    private static VectorOffset Unchanged(FlatBufferBuilder builder, ReadOnlySpan<float> values)
    {
        // The builder is given an array segment, which a span cannot supply, hence the copy.
        var copy = ArrayPool<float>.Shared.Rent(values.Length);
        values.CopyTo(copy);
        return Block(builder, copy, values.Length);
    }

    /// <summary>Gives the rented array back.</summary>
    private static VectorOffset Block<T>(FlatBufferBuilder builder, T[] rented, int count) where T : unmanaged
    {
        // A rented array may be longer than asked for, so the count travels separately. The array
        // goes back only after Add has copied its contents.
        var size = Unsafe.SizeOf<T>();
        builder.StartVector(size, count, size);
        if (count > 0) builder.Add(new ArraySegment<T>(rented, 0, count));
        ArrayPool<T>.Shared.Return(rented);
        return builder.EndVector();
    }

    private static VectorOffset LowBytes(FlatBufferBuilder builder, ReadOnlySpan<int> values)
    {
        builder.StartVector(sizeof(sbyte), values.Length, sizeof(sbyte));
        // Filled from the back so that readers find the values in their first order. Only the low
        // eight bits stay: 200 reads as -56, -1 as -1.
        for (var i = values.Length - 1; i >= 0; i--) builder.AddSbyte(unchecked((sbyte)values[i]));
        return builder.EndVector();
    }

    /// <summary>A builder writes backwards, so the code that came last is stored first.</summary>
    private static Offset<ExtraFrameData> Extra(FlatBufferBuilder builder, ReplayFrameDetailData? events)
    {
        var count = events?.opcode.Count ?? 0;
        ExtraFrameData.StartOpcodeVector(builder, count);
        for (var i = 0; i < count; i++) builder.AddInt((int)events!.opcode[i]);
        // A frame without events gets an empty list and type 0, while one with events but no kick
        // carries NoKick, -1.
        return ExtraFrameData.CreateExtraFrameData(builder, builder.EndVector(), (sbyte)(events?.eventType ?? 0));
    }
}
