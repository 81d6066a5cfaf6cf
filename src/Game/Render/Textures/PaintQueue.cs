namespace HV;

/// <summary>Paints whole teams without a halt: one piece a frame, or more for whom nobody sees before he is painted.</summary>
public static class PaintQueue
{
    private const double CoveredMilliseconds = 80;

    private static readonly List<PaintJob> jobs = [];
    private static Routine? work;

    static PaintQueue() => Loop.OnReset(static () =>
    {
        jobs.Clear();
        work = null;
    });

    /// <summary>Somebody still lacks what play needs; a match should not be shown yet.</summary>
    public static bool Busy => Needed > 0;

    /// <summary>How many models that is.</summary>
    public static int Needed => jobs.Count(static job => job.NeededForPlay);

    /// <summary>How many models wait for any paint, be it only for looks from near.</summary>
    public static int Waiting => jobs.Count;

    /// <summary>Nothing is left to paint, not even for looks from near.</summary>
    public static bool Idle => Waiting == 0;

    /// <summary>Replaces what the same model was waiting for.</summary>
    internal static void Add(PaintJob job)
    {
        jobs.RemoveAll(other => other.Render == job.Render);
        jobs.Add(job);
        if (work is not { Done: false }) work = MonoHelper.StartCoroutine(Work());
    }

    /// <summary>Somebody looks at him from near: his turn comes before that of others who can wait.</summary>
    /// <returns>False when he waits for nothing.</returns>
    internal static bool Hurry(PlayerRender render)
    {
        var at = jobs.FindIndex(job => job.Render == render);
        if (at < 0) return false;
        var job = jobs[at];
        jobs.RemoveAt(at);
        jobs.Insert(0, job);
        job.PaintNear();
        return true;
    }

    /// <summary>Nobody looks at him from near any more: what only that needs is not painted.</summary>
    internal static void ForgoNear(PlayerRender render) => jobs.RemoveAll(job => job.Render == render && !job.NeededForPlay);

    /// <summary>Paints now all that this model waits for.</summary>
    internal static void Finish(PlayerRender render)
    {
        if (jobs.Find(job => job.Render == render) is not { } job) return;
        jobs.Remove(job);
        while (!job.Done) job.Step();
    }

    private static IEnumerator Work()
    {
        while (jobs.Count > 0)
        {
            // whoever adds a job goes on with the model first
            yield return null;
            jobs.RemoveAll(static job => !job.Render.Alive());
            var time = new WorkTime(CoveredMilliseconds);
            while (time.TryGoOn() && jobs.Find(static job => job.NeededForPlay && job.Ready) is { } first) Step(first);
            if (!Busy && jobs.Find(static job => job.Ready) is { } next) Step(next);
        }
        // what this routine saw last would stay in memory with it
        work = null;
    }

    private static void Step(PaintJob job)
    {
        // one who can't be painted keeps nobody waiting
        if (!Faults.Guard(job.Render, nameof(PaintJob), job.Step) || job.Done) jobs.Remove(job);
    }
}
