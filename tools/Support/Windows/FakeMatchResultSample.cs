namespace Support.Windows;

/// <summary>A match that the user won without playing it.</summary>
internal class FakeMatchResultSample : IWindowSample
{
    public string Window => WindowID.Win_FakeMatchResult;

    public virtual string Name => "Win_FakeMatchResult";

    protected virtual int Conceded => 1;

    public object? Prepare()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        (match.HomeScore, match.AwayScore) = (2, Conceded);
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
