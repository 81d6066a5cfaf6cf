using System.Diagnostics;

namespace Platform;

/// <summary>The loaded scenes; loading adds one and leaves the others.</summary>
public static class Scenes
{
    private const double BuildingMilliseconds = 8;

    private static readonly List<Scene> All = [];
    private static readonly List<SceneLoad> Loads = [];
    private static Scene kept = NewKept();

    // objects that its builder makes without a parent belong to this scene and sleep until it starts
    private static Scene? building;

    public static event Action<Scene>? Unloaded;

    public static IReadOnlyList<Scene> Loaded => All;

    /// <summary>New objects without a parent belong here, and its light is used. The first scene becomes it by itself.</summary>
    public static Scene? Active { get; set; }

    /// <summary>
    /// Loads a scene from its path, with or without Assets/ and .scene. <see cref="Assets.Provide"/> may answer it with an
    /// <see cref="IEnumerator"/> that builds the objects a little at a time: each yield is a place to pause,
    /// a float tells the progress, an <see cref="AsyncOp"/> is waited for.
    /// </summary>
    public static AsyncOp Load(string path)
    {
        var load = new SceneLoad(new Scene(FullPath(path)));
        Loads.Add(load);
        load.Begin();
        return load.Operation;
    }

    /// <summary>Ends all objects of the scene with this frame.</summary>
    public static AsyncOp Unload(Scene scene)
    {
        var op = new AsyncOp();
        foreach (var root in scene.RootList) root.Destroy();
        All.Remove(scene);
        scene.IsValid = false;
        if (Active == scene) Active = All.LastOrDefault();
        Loop.Post(() =>
        {
            UnusedAssets.ExpectMany();
            Unloaded?.Invoke(scene);
            op.Finish();
        });
        return op;
    }

    /// <summary>Builds on, and starts the scenes that are complete and allowed to.</summary>
    internal static void FinishLoads()
    {
        if (Loads.Count == 0) return;
        var watch = Stopwatch.StartNew();
        foreach (var load in Loads.ToArray())
        {
            building = load.Scene;
            load.Build(watch, BuildingMilliseconds);
            building = null;
            if (!load.Ready || !load.Operation.AllowActivation) continue;
            Loads.Remove(load);
            if (!load.Failed) Start(load.Scene);
            load.Operation.Finish();
        }
    }

    internal static void Adopt(SceneObject root)
    {
        root.Asleep = building != null;
        Put(root, building ?? Active ?? kept);
    }

    internal static void Keep(SceneObject root) => Put(root, kept);
    internal static void Release(SceneObject root) => root.OwnScene?.RootList.Remove(root);

    internal static void Put(SceneObject root, Scene scene)
    {
        Release(root);
        root.OwnScene = scene;
        scene.RootList.Add(root);
    }

    internal static void Reset()
    {
        Loads.Clear();
        All.Clear();
        kept = NewKept();
        (Active, Unloaded) = (null, null);
    }

    internal static List<SceneObject> AllRoots() => [.. All.Append(kept).SelectMany(static s => s.RootList)];

    private static void Start(Scene scene)
    {
        scene.IsValid = true;
        All.Add(scene);
        Active ??= scene;
        var roots = scene.RootList.ToArray();
        foreach (var root in roots) root.Asleep = false;
        SceneObject.RefreshActivity(roots);
    }

    private static string FullPath(string path) =>
        $"{(path.StartsWith("Assets/", StringComparison.Ordinal) ? "" : "Assets/")}{Template.PlainPath(path)}.scene";

    private static Scene NewKept() => new("") { IsValid = true };
}
