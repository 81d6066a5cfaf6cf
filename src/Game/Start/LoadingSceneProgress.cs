namespace HV;

/// <summary>The progress of several scenes that load together, and of what follows them.</summary>
public sealed class LoadingSceneProgress
{
    private readonly List<(AsyncOp Load, string Name)> loadings = [];
    private readonly List<Func<float>> works = [];

    /// <summary>From 0 to 1; 1 when nothing had to be loaded.</summary>
    public float GetProgress => loadings.Select(static l => l.Load.Progress).Concat(works.Select(static work => work())).DefaultIfEmpty(1).Average();

    public void AddOperation(AsyncOp operation, string name) => loadings.Add((operation, name));

    /// <param name="progress">From 0 to 1.</param>
    public void AddWork(Func<float> progress) => works.Add(progress);

    public void Clear()
    {
        loadings.Clear();
        works.Clear();
    }

    /// <summary>Lets scenes that still load finish without showing them.</summary>
    public void UnloadAll()
    {
        foreach (var (load, name) in loadings)
        {
            Log.Info((load.Done ? "unload now " : "unload wait for ") + name);
            if (load.Done) continue;
            load.AllowActivation = false;
            MonoHelper.StartCoroutine(Finish(load));
        }
    }

    private static IEnumerator Finish(AsyncOp load)
    {
        while (load.Progress < .9f) yield return null;
        load.AllowActivation = true;
        yield return load;
    }
}
