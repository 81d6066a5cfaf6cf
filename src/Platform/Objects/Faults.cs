namespace Platform;

/// <summary>Catches what callbacks throw and logs it with the object's path; a fault that repeats is counted, not printed each frame.</summary>
public static class Faults
{
    private sealed class Seen
    {
        public double Next;
        public int Count;
    }

    private static readonly Dictionary<string, Seen> Recent = [];

    internal static void Clear() => Recent.Clear();

    /// <summary>Runs the action; false when it threw.</summary>
    public static bool Guard(Component at, string callback, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e)
        {
            Report(at, callback, e);
            return false;
        }
    }

    public static void Report(Component? at, string callback, Exception e)
    {
        e = e is System.Reflection.TargetInvocationException { InnerException: { } inner } ? inner : e;
        var place = at == null ? callback : $"{at.Owner?.Path}: {at.GetType().Name}.{callback}";
        var key = $"{place} {e.GetType().Name}";
        if (!Recent.TryGetValue(key, out var seen)) Recent[key] = seen = new Seen();
        seen.Count++;
        if (Clock.Real < seen.Next) return;
        seen.Next = Clock.Real + 5;
        Log.Error(seen.Count == 1 ? $"{place} failed: {e}" : $"{place} failed {seen.Count} times so far: {e.Message}");
    }
}
