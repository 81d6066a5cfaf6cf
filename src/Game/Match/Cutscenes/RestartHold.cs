namespace HV;

/// <summary>
/// Keeps the engine from preparing a restart while cutscenes and replays show something else. Each holds it for itself,
/// so that one can follow the other; play goes on when the last one has let go.
/// </summary>
internal sealed class RestartHold
{
    private readonly HashSet<object> holders = [];

    public void Take(object holder)
    {
        if (holders.Count == 0) SoccerMatchAI.HoldRestart();
        holders.Add(holder);
    }

    /// <summary>Does nothing for one who holds nothing.</summary>
    public void LetGo(object holder)
    {
        if (holders.Remove(holder) && holders.Count == 0) SoccerMatchAI.SkipPrepare();
    }
}
