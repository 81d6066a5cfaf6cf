namespace Platform;

/// <summary>Work on other threads whose results come back to the main thread.</summary>
public static class Background
{
    /// <summary>Does everything within the call, so that scripted runs repeat exactly.</summary>
    public static bool Inline { get; set; }

    /// <summary>Hands the result to the main thread; what the work throws is logged, and the result is then the default.</summary>
    public static void Run<T>(string name, Func<T> work, Action<T?> done)
    {
        if (Inline)
        {
            done(Guarded(name, work));
            return;
        }
        var answer = ToMain(done);
        Task.Run(() => answer(Guarded(name, work)));
    }

    /// <summary>Any thread may call the result. What arrives after a reset of the loop is dropped.</summary>
    public static Action<T> ToMain<T>(Action<T> done)
    {
        var life = Loop.Life;
        return result => Loop.Post(() =>
        {
            if (life == Loop.Life) done(result);
        });
    }

    private static T? Guarded<T>(string name, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception e)
        {
            Log.Error($"{name} failed", e);
            return default;
        }
    }
}
