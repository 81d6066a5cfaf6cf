namespace Platform.Desktop;

/// <summary>A way to the speakers that is fed in every frame. When a frame takes too long, as in loading, what plays goes on without the game.</summary>
public abstract class SteadyAudio : IAudioOut, IDisposable
{
    private const int BusyMs = 50;

    private readonly Lock gate = new();
    private long fed = long.MaxValue;
    private bool over;

    protected SteadyAudio() => new Thread(GoOn) { IsBackground = true, Name = "Sound" }.Start();

    public void Update(IReadOnlyList<AudioSource> playing)
    {
        lock (gate)
        {
            Feed(playing);
            Volatile.Write(ref fed, Environment.TickCount64);
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            if (!over) Close();
            over = true;
        }
        // lets the thread see it
        Volatile.Write(ref fed, 0);
        GC.SuppressFinalize(this);
    }

    private bool IsLate => Environment.TickCount64 - BusyMs > Volatile.Read(ref fed);

    /// <param name="playing">none while the game is busy</param>
    protected abstract void Feed(IReadOnlyList<AudioSource>? playing);

    protected abstract void Close();

    private void GoOn()
    {
        while (true)
        {
            Thread.Sleep(BusyMs / 2);
            // a game that is on time never waits for this thread
            if (!IsLate) continue;
            lock (gate)
            {
                if (over) return;
                if (IsLate) Feed(null);
            }
        }
    }
}
