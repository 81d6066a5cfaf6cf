using System.Collections.Concurrent;

namespace Platform;

/// <summary>The frame loop: calls everything in one fixed order.</summary>
public static class Loop
{
    private const int DestroyRounds = 3;

    private static readonly StepList FixedUpdates = new(Callback.FixedUpdate), Updates = new(Callback.Update), LateUpdates = new(Callback.LateUpdate);
    private static readonly StepList Pauses = new(Callback.OnPause), Quits = new(Callback.OnQuit);
    private static readonly List<Component> Starting = [];
    private static readonly List<LiveObject> Dying = [];
    private static readonly ConcurrentQueue<Action> Posted = new();
    private static readonly List<Action> Resets = [];
    private static double fixedTime;
    private static bool quitting;

    public static event Action? LowMemory;

    /// <summary>Counts the resets.</summary>
    internal static int Life { get; private set; }

    public static IHost Host { get; private set; } = new NullHost();
    public static IGpu Gpu { get; private set; } = new NullGpu();
    public static IAudioOut Audio { get; private set; } = new NullAudio();

    public static void Start(IHost host, IGpu gpu, IAudioOut audio)
    {
        Device.MakeInvariant();
        (Host, Gpu, Audio) = (host, gpu, audio);
        quitting = false;
    }

    /// <summary>Runs frames at the target rate until <see cref="Quit"/>.</summary>
    public static void Run()
    {
        var pace = new FramePacing();
        try
        {
            while (!quitting) Tick(pace.Next());
        }
        finally
        {
            // also when the graphics card is lost, or the last changes would be too
            Quits.Run(static c => c.OnQuit());
        }
    }

    public static void Quit() => quitting = true;

    /// <summary>Runs the action at the start of the next frame; any thread may call.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    /// <summary>One frame. Headless tests call it with any time they like.</summary>
    public static void Tick(float realDelta)
    {
        Clock.Frame++;
        Host.Pump(Input.State);
        RunPosted();
        Guarded("scene loads", Scenes.FinishLoads);
        Advance(realDelta);
        Guarded("UI events", UiInput.Step);
        RunFixed();
        RunStarts();
        Updates.Run(static c => c.Update());
        Routines.Step(Routines.Moment.Frame);
        Tweens.Step(Clock.Delta);
        Guarded("animation", static () => Animators.Step(Clock.Delta));
        RunStarts();
        LateUpdates.Run(static c => c.LateUpdate());
        RunStarts();
        Guarded("drawing", FramePicture.Make);
        Guarded("sound", AudioMix.Step);
        Routines.Step(Routines.Moment.End);
        Bury();
        FramePicture.Show();
        Input.State.EndFrame();
    }

    /// <summary>Ends everything that lives, for the next test in the same process.</summary>
    public static void Reset()
    {
        Life++;
        // what is destroyed may make new objects on its way out
        for (var round = 0; round < DestroyRounds && Scenes.AllRoots() is { Count: > 0 } roots; round++)
        {
            foreach (var root in roots) root.Destroy();
            Bury();
        }
        Scenes.Reset();
        foreach (var action in ResetActions()) action();
        foreach (var list in new[] { FixedUpdates, Updates, LateUpdates, Pauses, Quits }) list.Clear();
        Starting.Clear();
        Posted.Clear();
        Routines.Clear();
        Tweens.Clear();
        Faults.Clear();
        Assets.Reset();
        Clock.Reset();
        Input.Reset();
        fixedTime = 0;
        quitting = false;
        LowMemory = null;
        (Host, Gpu, Audio) = (new NullHost(), new NullGpu(), new NullAudio());
    }

    /// <summary>Has <see cref="Reset"/> call this too, each time; the same action counts once. Any thread may call.</summary>
    public static void OnReset(Action action)
    {
        lock (Resets)
        {
            if (!Resets.Contains(action)) Resets.Add(action);
        }
    }

    /// <summary>The host reports that the window was minimised or came back.</summary>
    public static void Pause(bool paused) => Pauses.Run(c => c.OnPause(paused));

    /// <summary>The host passes on the system's warning; desktops give none.</summary>
    public static void ReportLowMemory() => LowMemory?.Invoke();

    internal static void Join(Component c)
    {
        if (!c.Started) Starting.Add(c);
        FixedUpdates.Add(c);
        Updates.Add(c);
        LateUpdates.Add(c);
        Pauses.Add(c);
        Quits.Add(c);
    }

    internal static void Bury(LiveObject o) => Dying.Add(o);

    private static Action[] ResetActions()
    {
        lock (Resets) return [.. Resets];
    }

    private static void Advance(float realDelta)
    {
        Clock.Real += realDelta;
        Clock.Unscaled = Math.Min(realDelta, .1f);
        Clock.Delta = Clock.Unscaled * Clock.Scale;
        Clock.Time += Clock.Delta;
    }

    /// <summary>A fault in one part of a frame leaves the others running; only a lost graphics card ends the game.</summary>
    private static void Guarded(string part, Action step)
    {
        try
        {
            step();
        }
        catch (Exception e) when (e is not GraphicsException)
        {
            Faults.Report(null, part, e);
        }
    }

    private static void RunPosted()
    {
        for (var left = Posted.Count; left > 0 && Posted.TryDequeue(out var action); left--)
        {
            Guarded("posted action", action);
        }
    }

    private static void RunFixed()
    {
        for (fixedTime += Clock.Delta; fixedTime >= Clock.FixedDelta; fixedTime -= Clock.FixedDelta)
        {
            RunStarts();
            FixedUpdates.Run(static c => c.FixedUpdate());
            Guarded("physics", static () => Bodies.Step(Clock.FixedDelta));
            Routines.Step(Routines.Moment.Fixed);
        }
    }

    private static void RunStarts()
    {
        for (var i = 0; i < Starting.Count; i++)
        {
            var c = Starting[i];
            if (!c.IsOn || c.Started) continue;
            c.Started = true;
            c.Call(Callback.Start);
        }
        Starting.Clear();
    }

    private static void Bury()
    {
        for (var i = 0; i < Dying.Count; i++)
        {
            if (Dying[i] is SceneObject o) o.Kill();
            else if (Dying[i] is Component c) c.Owner.Remove(c);
        }
        if (Dying.Count > 0)
        {
            Pauses.Settle();
            Quits.Settle();
        }
        Dying.Clear();
        UnusedAssets.Free();
    }
}
