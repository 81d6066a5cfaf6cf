/*
 * Holds the tweens, which enter on construction, and advances those that run by themselves.
 * Finished ones and parts of sequences leave the list only after the loop, so indexes stay valid.
 */
namespace Platform;

/// <summary>Steps all running tweens.</summary>
internal static class Tweens
{
    private static readonly List<Tween> Running = [];

    public static void Add(Tween tween) => Running.Add(tween);

    public static void Clear() => Running.Clear();

    public static void Step(float delta)
    {
        // Tweens made by callbacks during this step wait for the next; the second bound covers a
        // callback that clears the list.
        var count = Running.Count;
        for (var i = 0; i < count && i < Running.Count; i++)
        {
            var tween = Running[i];
            if (tween.Done || tween.Paused || tween.IsPart) continue;
            if (tween.IsOwnerAlive) Advance(tween, delta);
            else tween.Kill();
        }
        Running.RemoveAll(static t => t.Done || t.IsPart);
    }

    /// <summary>Calls the action for the tweens of an object or of any component on it.</summary>
    public static void ForEach(LiveObject owner, Action<Tween> action)
    {
        // Iterates over a copy, since killing with completion runs callbacks that may add tweens.
        foreach (var tween in Running.ToArray())
            if (!tween.Done && !tween.IsPart && ObjectOf(tween.Bound) == ObjectOf(owner)) action(tween);
    }

    private static SceneObject? ObjectOf(LiveObject? o) => o as SceneObject ?? (o as Component)?.Owner;

    private static void Advance(Tween tween, float delta)
    {
        try
        {
            tween.Advance(delta);
        }
        catch (Exception e)
        {
            Faults.Report(tween.Bound as Component, "tween", e);
            // Otherwise it could throw again at the next step.
            tween.Kill();
        }
    }
}
