namespace Platform;

/// <summary>Steps the routines of all components in their starting order.</summary>
internal static class Routines
{
    internal enum Moment { Frame, Fixed, End }

    private static readonly List<Routine> Running = [];

    public static Routine Start(Component? host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        Advance(routine);
        if (!routine.Done) Running.Add(routine);
        return routine;
    }

    public static void StopAll(Component host)
    {
        foreach (var r in Running)
            if (r.Host == host) r.Done = true;
    }

    public static void Clear() => Running.Clear();

    public static void Step(Moment moment)
    {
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
        if (due != moment) return false;
        try
        {
            return r.Wait switch
            {
                WaitSeconds => Clock.Time >= r.Until,
                WaitReal => Clock.Real >= r.Until,
                WaitUntil w => w.Ready(),
                Routine other => other.Done,
                AsyncOp op => op.Done,
                _ => true,
            };
        }
        catch (Exception e)
        {
            Faults.Report(r.Host, "routine", e);
            r.Done = true;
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
                Faults.Report(r.Host, "routine", e);
                r.Done = true;
                return;
            }
            if (r.Done) return;
            if (!more)
            {
                r.Steps.Pop();
                r.Done = r.Steps.Count == 0;
                continue;
            }
            var wait = r.Steps.Peek().Current;
            if (wait is IEnumerator inner)
            {
                r.Steps.Push(inner);
                continue;
            }
            r.Wait = wait;
            r.Until = wait switch { WaitSeconds w => Clock.Time + w.Seconds, WaitReal w => Clock.Real + w.Seconds, _ => 0 };
            return;
        }
    }
}
