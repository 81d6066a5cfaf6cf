namespace Platform;

/// <summary>Steps that run over several frames.</summary>
public sealed class Routine
{
    internal Routine(Component? host, IEnumerator steps)
    {
        Host = host;
        Steps.Push(steps);
    }

    internal Component? Host { get; }
    internal Stack<IEnumerator> Steps { get; } = [];
    internal object? Wait { get; set; }
    internal double Until { get; set; }

    public bool Done { get; internal set; }

    public void Stop() => Done = true;
}
