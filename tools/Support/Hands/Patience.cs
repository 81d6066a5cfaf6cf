namespace Support;

/// <summary>How long a script waits for something before it gives up. Only this process's own work counts, which a busy machine doesn't stretch.</summary>
public sealed class Patience(double seconds)
{
    private readonly TimeSpan end = Environment.CpuUsage.TotalTime + TimeSpan.FromSeconds(seconds);

    public bool IsOver => Environment.CpuUsage.TotalTime > end;
}
