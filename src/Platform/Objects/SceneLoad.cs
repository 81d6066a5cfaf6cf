using System.Diagnostics;

namespace Platform;

/// <summary>A scene on its way: its objects sleep until all are there and it may start.</summary>
internal sealed class SceneLoad(Scene scene)
{
    private readonly Stack<IEnumerator> steps = [];
    private AsyncOp? waiting;

    public Scene Scene { get; } = scene;
    public AsyncOp Operation { get; } = new();
    public bool Ready { get; private set; }

    /// <summary>There is no such scene, or it can't be read.</summary>
    public bool Failed { get; private set; }

    public void Begin()
    {
        if (Assets.Load<IEnumerator>(Scene.Path) is { } builder) steps.Push(builder);
        else Background.Run(Scene.Path, () => Template.LoadScene(Scene, p => Operation.Progress = p * .9f), Take);
    }

    /// <summary>Goes on with a scene that is built by code, until this frame's time is used up.</summary>
    public void Build(Stopwatch watch, double milliseconds)
    {
        while (steps.Count > 0 && waiting is not { Done: false } && (Background.Inline || watch.Elapsed.TotalMilliseconds < milliseconds)) Step();
    }

    private void Step()
    {
        try
        {
            if (steps.Peek().MoveNext())
            {
                Follow(steps.Peek().Current);
                return;
            }
            steps.Pop();
        }
        catch (Exception e)
        {
            Log.Error($"{Scene.Path} is incomplete", e);
            steps.Clear();
        }
        if (steps.Count == 0) Finish();
    }

    private void Follow(object? step)
    {
        if (step is IEnumerator inner) steps.Push(inner);
        else if (step is float progress) Operation.Progress = Math.Clamp(progress, 0, 1) * .9f;
        waiting = step as AsyncOp;
    }

    private void Take(SceneObject? holder)
    {
        Failed = holder == null;
        foreach (var root in holder?.Children.ToArray() ?? []) root.Enter(Scene);
        Finish();
    }

    private void Finish()
    {
        Operation.Progress = .9f;
        Ready = true;
    }
}
