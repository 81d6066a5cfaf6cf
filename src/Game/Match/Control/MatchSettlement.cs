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

    /// <summary>The competition takes the result, and the day ends with it: whoever closes the game now has missed nothing but pictures.</summary>
    public void Settle() => Write(() =>
    {
        fixture.ShootOut = (score.ShootOut[0], score.ShootOut[1]);
        fixture.OnMatchFinish(result!);
        RestoreLineUps();
        fixture.FinishDay();
    });

    /// <summary>The user leaves the stadium and sees what the day has brought.</summary>
    public void Exit() => fixture.OnMatchExit(result!);

    /// <summary>Leaves the rest to chance. The goals scored so far count together with those of the simulated rest.</summary>
    /// <param name="timeLeft">That rest as a part of ninety minutes.</param>
    public void SettleSkipped(float timeLeft) => Write(() =>
    {
        fixture.FakeFinishMatch(UserBuffWhenSkipped, score.Total, timeLeft);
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
        // titles and awards
        PlayerSetting.Save();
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
