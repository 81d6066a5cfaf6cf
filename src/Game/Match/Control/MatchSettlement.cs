namespace HV;

/// <summary>Hands the result of a match over to its competition.</summary>
internal sealed class MatchSettlement(CupMatchBase fixture, MatchSquads squads, MatchScore score)
{
    private const float UserBuffWhenSkipped = 1.2f;

    private CupMatchBase.MatchSettlementData? result;

    /// <summary>Closes the books of a match that was played to its end.</summary>
    public void Close(int seconds)
    {
        foreach (var player in squads.All)
            if (!player.benched) player.playingTime += seconds;
        result = new CupMatchBase.MatchSettlementData(squads.Members, score.Total, fixture, score.Goals, score.Assists);
    }

    /// <summary>The competition takes the result.</summary>
    public void Settle() => Write(() =>
    {
        fixture.ShootOut = (score.ShootOut[0], score.ShootOut[1]);
        fixture.OnMatchFinish(result!);
    });

    /// <summary>The user leaves the stadium, and the competition moves on.</summary>
    public void Exit()
    {
        RestoreLineUps();
        fixture.OnMatchExit(result!);
    }

    /// <summary>Leaves the rest to chance. The goals scored so far count together with those of the simulated rest.</summary>
    public void SettleSkipped() => Write(() =>
    {
        fixture.FakeFinishMatch(UserBuffWhenSkipped, score.Total);
        AddTo(fixture.Goals, score.Goals);
        AddTo(fixture.Assists, score.Assists);
        var skipped = fixture.GetFakeMatchSettlementData();
        if (fixture.MatchManager.RegionalLeague is { } career)
        {
            career.OnMatchFinish(skipped);
            RestoreLineUps();
            career.OnMatchExit(skipped, isFake: true, inGame: true);
            return;
        }
        fixture.OnMatchFakeFinish(skipped);
        RestoreLineUps();
        fixture.OnMatchFakeExit(skipped);
    });

    /// <summary>The result is written at once, and only then does the snapshot go: one of the two is on the disk at every moment.</summary>
    private void Write(Action takeResult) => fixture.MatchSnapshot.KeepFileDuring(() =>
    {
        takeResult();
        LocalArchivesManager.CheckDirtyFlag();
    });

    /// <summary>Before the competition moves on, which may change the squads.</summary>
    private void RestoreLineUps()
    {
        fixture.homeTeam.EndMatchLineUp();
        fixture.awayTeam.EndMatchLineUp();
    }

    private static void AddTo(IDictionary<int, int> counts, Dictionary<int, int> more)
    {
        foreach (var (player, count) in more) counts[player] = (counts.TryGetValue(player, out var old) ? old : 0) + count;
    }
}
