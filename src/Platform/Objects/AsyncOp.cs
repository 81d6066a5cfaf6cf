namespace Platform;

/// <summary>Work that goes on over several frames.</summary>
public sealed class AsyncOp
{
    private Action? completed;

    /// <summary>From 0 to 1; a scene that may not start yet stops at 0.9.</summary>
    public float Progress { get; internal set; }

    public bool Done { get; private set; }

    /// <summary>While false, a loaded scene waits with its start.</summary>
    public bool AllowActivation { get; set; } = true;

    /// <summary>Raised on the main thread; at once when the work is done already.</summary>
    public event Action Completed
    {
        add
        {
            if (Done) value();
            else completed += value;
        }
        remove => completed -= value;
    }

    internal void Finish()
    {
        if (Done) return;
        Progress = 1;
        Done = true;
        var listeners = completed;
        completed = null;
        foreach (var listener in listeners?.GetInvocationList() ?? [])
        {
            try
            {
                ((Action)listener)();
            }
            catch (Exception e)
            {
                Faults.Report(null, "completion", e);
            }
        }
    }
}
