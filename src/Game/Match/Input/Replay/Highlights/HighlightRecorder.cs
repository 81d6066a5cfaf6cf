using EngineMessages;
using Google.FlatBuffers;

namespace HV;

/// <summary>Makes the records of a fixture's highlights from frames of the ring.</summary>
internal sealed class HighlightRecorder(TestSample aiMatch, CupMatchBase fixture)
{
    /// <summary>Room for the longest goal, made before the kick-off: growing it would halt a picture.</summary>
    private const int RecordBytes = 7 << 20;

    private FlatBufferBuilder builder = NewBuilder();

    public HighlightArchive Archive => fixture.Highlight;

    /// <summary>Builds a record that nobody keeps, so that the first goal does not wait for this code to be compiled.</summary>
    public void Rehearse()
    {
        var frame = new Schema.FrameWriter(players: 2, verticesPerNet: 1).Payload.ToArray();
        Build([new ReplayFrameData { frame = FrameDetail.GetRootAsFrameDetail(new(frame)) }], shootPlayer: null, Vector3.Zero);
    }

    /// <summary>Whatever fails is logged, and the match goes on.</summary>
    /// <param name="shootPlayer">The shooter's model, if it is known.</param>
    public void SaveShootHighlight(List<ReplayFrameData> datas, Transform? shootPlayer, Vector3 shootPos)
    {
        if (datas.Count > 0) Faults.Guard(aiMatch, "saving a highlight", () => Archive.SaveShootHighlight(Build(datas, shootPlayer, shootPos)));
    }

    /// <summary>The system hands out memory only when it is first written to.</summary>
    private static FlatBufferBuilder NewBuilder()
    {
        var made = new FlatBufferBuilder(RecordBytes);
        made.DataBuffer.ToArraySegment(0, RecordBytes).AsSpan().Clear();
        return made;
    }

    private ArraySegment<byte> Build(List<ReplayFrameData> datas, Transform? shootPlayer, Vector3 shootPos)
    {
        // a slow disk may still read the last record
        if (Archive.Writing) builder = NewBuilder();
        builder.Clear();
        List<PlayerBoneHolder> models = [.. aiMatch.Players.Cast<PlayerBoneHolder>()];
        ShootHighlightArchiveData.StartPlayersVector(builder, models.Count);
        foreach (var model in models) builder.AddInt(aiMatch.inGamePlayers.SelectMany(static team => team).First(p => p.playerBoneHolder == model).databaseId);
        var players = builder.EndVector();
        var frames = ShootHighlightArchiveData.CreateFramesVector(builder, [.. datas.Select(entry => entry.ToProto(builder))]);
        var shooter = models.FindLastIndex(model => model.Transform == shootPlayer);
        builder.Finish(ShootHighlightArchiveData.CreateShootHighlightArchiveData(
            builder, fixture.HomeJersey, fixture.AwayJersey, players, shooter, shootPos.X, shootPos.Y, shootPos.Z, frames).Value);
        return builder.DataBuffer.ToArraySegment(builder.DataBuffer.Position, builder.Offset);
    }
}
