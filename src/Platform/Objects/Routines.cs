/*
 * Keeps the running routines in one list and moves each on when its wait is over. Start runs a
 * routine up to its first wait; after that the loop calls Step at three moments of the frame,
 * where Ready tests the wait and Advance runs on to the next one. Stopping only marks a routine as
 * done, and Step sweeps it out at its end, so routines may be stopped while the list is being
 * walked.
 */
namespace Platform;

/// <summary>Steps the routines of all components in their starting order.</summary>
internal static class Routines
{
    internal enum Moment { Frame, Fixed, End }

    private static readonly List<Routine> Running = [];

    public static Routine Start(Component host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (host.Dead || !host.Owner.Active)
        {
            Log.Warn($"{host.Owner.Path}: {host.GetType().Name} is not active and starts no routine.");
            routine.Stop();
            return routine;
        }
        host.HasRoutines = true;
        // Listed before its first step, so that a StopAll called from within that step reaches it.
        Running.Add(routine);
        Advance(routine);
        return routine;
    }

    public static void StopAll(Component host)
    {
        host.HasRoutines = false;
        foreach (var r in Running)
            if (r.Host == host) r.Stop();
    }

    public static void Clear() => Running.Clear();

    public static void Step(Moment moment)
    {
        // Routines started during this pass wait for a later one. The second test in the loop
        // covers a list that Clear empties meanwhile.
        var count = Running.Count;
        for (var i = 0; i < count && i < Running.Count; i++)
        {
            var r = Running[i];
            if (!r.Done && Ready(r, moment)) Advance(r);
        }
        Running.RemoveAll(static r => r.Done);
    }

    private static bool Ready(Routine r, Moment moment)
    {
        var due = r.Wait switch { EndOfFrame => Moment.End, WaitFixed => Moment.Fixed, _ => Moment.Frame };
        // A frame wait begun in frame 10 goes on in frame 11 at the earliest. Fixed waits are
        // exempt, as several fixed steps may fall into one frame.
        if (due != moment || due == Moment.Frame && r.Since == Clock.Frame) return false;
        try
        {
            return r.Wait switch
            {
                WaitSeconds => Clock.Time + Clock.Rounding >= r.Until,
                WaitReal => Clock.Real + Clock.Rounding >= r.Until,
                WaitUntil w => w.Ready(),
                Routine other => other.Done,
                AsyncOp op => op.Done,
                _ => true,
            };
        }
        catch (Exception e)
        {
            Fail(r, e);
            return false;
        }
    }

    private static void Advance(Routine r)
    {
        while (!r.Done)
        {
            bool more;
            try
            {
                more = r.Steps.Peek().MoveNext();
            }
            catch (Exception e)
            {
                Fail(r, e);
                return;
            }
            if (r.Done) return;
            if (!more)
            {
                // The outer steps go on at once, so a finished inner sequence costs no extra
                // frame.
                r.Steps.Pop();
                if (r.Steps.Count == 0) r.Stop();
                continue;
            }
            var wait = r.Steps.Peek().Current;
            if (wait is IEnumerator inner)
            {
                r.Steps.Push(inner);
                continue;
            }
            r.Wait = wait;
            r.Since = Clock.Frame;
            // Stored as a point in time: WaitSeconds of 2 begun at Clock.Time 5 is due at 7.
            r.Until = wait switch { WaitSeconds w => Clock.Time + w.Seconds, WaitReal w => Clock.Real + w.Seconds, _ => 0 };
            return;
        }
    }

    private static void Fail(Routine r, Exception e)
    {
        Faults.Report(r.Host, "routine", e);
        r.Stop();
    }
}
