using Support.Competitions;

namespace Support.Windows;

/// <summary>A match that the user won without playing it.</summary>
internal class FakeMatchResultSample : IWindowSample
{
    public string Window => WindowID.Win_FakeMatchResult;

    public virtual string Name => "Win_FakeMatchResult";

    protected virtual int Conceded => 1;

    protected virtual (int Home, int Away) ShootOut => default;

    public object? Prepare()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        (match.HomeScore, match.AwayScore) = (2, Conceded);
        match.ShootOut = ShootOut;
        match.IsFinished = true;
        return match;
    }
}

internal sealed class FakeDrawSample : FakeMatchResultSample
{
    public override string Name => "Win_FakeMatchResult.draw";

    protected override int Conceded => 2;
}

internal sealed class FakeDefeatSample : FakeMatchResultSample
{
    public override string Name => "Win_FakeMatchResult.defeat";

    protected override int Conceded => 4;
}

/// <summary>A return match that the user has lost, and still goes through.</summary>
internal sealed class FakeReturnLegSample : IWindowSample
{
    public string Window => WindowID.Win_FakeMatchResult;
    public string Name => "Win_FakeMatchResult.return_leg";
    public object? Prepare() => Cups.Begin(SampleCompetitions.TwoLeggedCup, wins: 7).Whistle((0, 1));
}

/// <summary>It was level, and then decided by a shoot-out.</summary>
internal sealed class FakeShootOutSample : FakeMatchResultSample
{
    public override string Name => "Win_FakeMatchResult.penalties";

    protected override int Conceded => 5;

    protected override (int Home, int Away) ShootOut => (1, 4);
}
