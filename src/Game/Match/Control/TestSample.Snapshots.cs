namespace HV;

public sealed partial class TestSample
{
    private const int LastWordMilliseconds = 500;

    /// <summary>This match goes on from a snapshot. Known from the moment the controller is created.</summary>
    public bool HasMatchSnapshot => Resumed != null;

    /// <summary>Null for a match that starts with its kick-off.</summary>
    internal ResumedMatch? Resumed { get; private set; }

    internal SnapshotKeeper Snapshots { get; private set; } = null!;

    /// <summary>Stores a change that the engine reports no timestamp for, with the last one that it sent.</summary>
    public void SaveClientSnapshot() => Snapshots.SaveAgain();

    /// <summary>The program is being closed: the engine tells once more where the match stands.</summary>
    internal void StoreLastPoint()
    {
        if (!running || !ClearReady) return;
        numbers.Ask(static () => { });
        for (var end = Environment.TickCount64 + LastWordMilliseconds; numbers.Awaited && Environment.TickCount64 < end; Thread.Yield())
            Connection.Instance.OnUpdate(0);
    }

    private void SaveSnapshot(GameMessage message) => Snapshots.Save(message.GetBufferBytes());

    /// <summary>The engine has set up the match; it will report the score, but no change of phase.</summary>
    private void ChecckResumeFromSnapshot()
    {
        if (Resumed is not { } stored) return;
        CurrentMatchPhase = stored.Engine.Phase;
        board.Seconds = stored.Client.CurrentTime;
        if (stored.Engine.Progress.StoppageTime is > 0 and var minutes) ShowStoppageTime(minutes);
        stored.RestorePlayers(this);
        squads.UpdateCards();
        Score.Restore(stored);
        MatchMessagesCenter.OnLoadShnapsot(stored.Client);
    }
}
