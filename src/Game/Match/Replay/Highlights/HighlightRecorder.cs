using EngineMessages;
using Google.FlatBuffers;

namespace HV;

/// <summary>Makes the records of a fixture's highlights from frames of the ring. A record has megabytes, so it is packed beside the main thread.</summary>
internal sealed class HighlightRecorder(TestSample aiMatch, CupMatchBase fixture)
{
    /// <summary>Room for the longest goal.</summary>
    private const int RecordBytes = 7 << 20;

    private FlatBufferBuilder builder = new(RecordBytes);
    private Task packing = Task.CompletedTask;

    public HighlightArchive Archive => fixture.Highlight;

    /// <summary>Whatever fails is logged, and the match goes on.</summary>
    /// <param name="datas">They must stay as they are until <see cref="FinishPacking"/> has returned.</param>
    /// <param name="shootPlayer">The shooter's model, if it is known.</param>
    public void SaveShootHighlight(List<ReplayFrameData> datas, Transform? shootPlayer, Vector3 shootPos)
    {
        if (datas.Count > 0) Faults.Guard(aiMatch, "saving a highlight", () => BeginPacking(datas, HeadOf(shootPlayer, shootPos)));
    }

    public void FinishPacking() => packing.Wait();

    private static ReadOnlyMemory<byte> Pack(FlatBufferBuilder builder, List<ReplayFrameData> datas, Head head)
    {
        builder.Clear();
        ShootHighlightArchiveData.StartPlayersVector(builder, head.Players.Count);
        foreach (var id in head.Players) builder.AddInt(id);
        var players = builder.EndVector();
        var frames = ShootHighlightArchiveData.CreateFramesVector(builder, [.. datas.Select(entry => entry.ToProto(builder))]);
        builder.Finish(ShootHighlightArchiveData.CreateShootHighlightArchiveData(
            builder, head.HomeJersey, head.AwayJersey, players, head.Shooter, head.Place.X, head.Place.Y, head.Place.Z, frames).Value);
        return builder.DataBuffer.ToArraySegment(builder.DataBuffer.Position, builder.Offset);
    }

    private void BeginPacking(List<ReplayFrameData> datas, Head head)
    {
        // a slow disk may still read the last record
        if (Archive.Writing) builder = new FlatBufferBuilder(RecordBytes);
        var free = builder;
        var record = Task.Run(() => Pack(free, datas, head));
        // the archive tells of a record that failed
        packing = Task.WhenAny(record);
        Archive.SaveShootHighlight(record);
    }

    private Head HeadOf(Transform? shootPlayer, Vector3 shootPos)
    {
        List<PlayerBoneHolder> models = [.. aiMatch.Players.Cast<PlayerBoneHolder>()];
        var everybody = aiMatch.inGamePlayers.SelectMany(static team => team);
        var ids = models.ConvertAll(model => everybody.First(player => player.playerBoneHolder == model).databaseId);
        return new Head(fixture.HomeJersey, fixture.AwayJersey, ids, models.FindLastIndex(model => model.Transform == shootPlayer), shootPos);
    }

    /// <summary>What a record tells beside its frames.</summary>
    private sealed record Head(int HomeJersey, int AwayJersey, List<int> Players, int Shooter, Vector3 Place);
}
