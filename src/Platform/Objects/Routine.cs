namespace Platform;

/// <summary>Steps that run over several frames. It stays valid after its end.</summary>
public sealed class Routine
{
    internal Routine(Component host, IEnumerator steps)
    {
        Host = host;
        Steps.Push(steps);
    }

    internal Component Host { get; }
    internal Stack<IEnumerator> Steps { get; } = [];
    internal object? Wait { get; set; }

    /// <summary>The frame in which the present wait began.</summary>
    internal int Since { get; set; }

    internal double Until { get; set; }

    public bool Done { get; private set; }

    public void Stop() => Done = true;
}
