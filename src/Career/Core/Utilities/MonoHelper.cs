/*
 * Queues work from any thread and runs it in the frame loop. AddTaskToMainThread fills a shared
 * list under a lock; Update calls the listeners first, then moves the waiting tasks to a second
 * list and runs them with the lock released. Listeners and coroutines go through Instance, which
 * makes the host object when there is none.
 */
namespace Common;

/// <summary>The road to the main thread and into the frame loop for code that is no scene object.</summary>
[Order(-100)]
public sealed class MonoHelper : MonoSingleton<MonoHelper>
{
    private static readonly List<Action> mainThreadTasks = [];
    private static readonly List<Action> executeTasks = [];
    /// <summary>
    /// Lets Update skip the lock in frames without new tasks; written only under the lock.
    /// </summary>
    private static volatile bool _hasNewEvent;

    private event Action? UpdateEvent;

    static MonoHelper() => Loop.OnReset(static () =>
    {
        lock (mainThreadTasks) mainThreadTasks.Clear();
    });

    /// <summary>Runs the task in the next frame; any thread may call.</summary>
    public static void AddTaskToMainThread(Action task)
    {
        lock (mainThreadTasks)
        {
            mainThreadTasks.Add(task);
            _hasNewEvent = true;
        }
    }

    public static void AddUpdateListener(Action listener) => Instance.UpdateEvent += listener;

    public static void RemoveUpdateListener(Action listener)
    {
        // Existing makes no host, so removing a listener can't create one.
        if (Existing is { } host) host.UpdateEvent -= listener;
    }

    public static Routine StartCoroutine(IEnumerator steps) => Instance.Run(steps);

    public static void StopCoroutine(Routine? routine) => routine?.Stop();

    /// <summary>A routine, not yet started, that waits and then calls the action.</summary>
    public static IEnumerator delayAction(float time, Action? action)
    {
        yield return new WaitSeconds(time);
        action?.Invoke();
    }

    public static IEnumerator delaySetActive(SceneObject go, float time, bool enable) => delayAction(time, () =>
    {
        if (go.Alive()) go.SetActive(enable);
    });

    protected override void Start() => Owner.Persist();

    protected override void Update()
    {
        CallListeners();
        if (!_hasNewEvent) return;
        lock (mainThreadTasks)
        {
            executeTasks.InsertRange(0, mainThreadTasks);
            mainThreadTasks.Clear();
            _hasNewEvent = false;
        }
        // With the lock released, other threads can queue while tasks run. A task queued from here
        // waits for the next frame, and one that throws is logged without stopping the rest.
        foreach (var task in executeTasks)
        {
            try
            {
                task();
            }
            catch (Exception e)
            {
                Log.Error(e.ToString());
            }
        }
        executeTasks.Clear();
    }

    private void CallListeners()
    {
        try
        {
            // A listener that throws ends this frame's round for those after it, but the tasks
            // still run.
            UpdateEvent?.Invoke();
        }
        catch (Exception e)
        {
            Log.Error(e.ToString());
        }
    }
}
