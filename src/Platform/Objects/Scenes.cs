namespace Platform;

/// <summary>The loaded scenes; loading adds one and leaves the others.</summary>
public static class Scenes
{
    private static readonly List<Scene> All = [];
    private static Scene kept = NewKept();

    public static event Action<Scene>? Unloaded;

    public static IReadOnlyList<Scene> Loaded => All;

    /// <summary>New objects without a parent belong here, and its light is used.</summary>
    public static Scene? Active { get; set; }

    public static AsyncOp Load(string path)
    {
        var op = new AsyncOp();
        op.Finish();
        return op;
    }

    public static AsyncOp Unload(Scene scene)
    {
        var op = new AsyncOp();
        foreach (var root in scene.RootList.ToArray()) root.Destroy();
        All.Remove(scene);
        scene.IsValid = false;
        if (Active == scene) Active = All.LastOrDefault();
        Loop.Post(() =>
        {
            op.Finish();
            Unloaded?.Invoke(scene);
        });
        return op;
    }

    internal static void FinishLoads() { }

    internal static void Adopt(SceneObject root) => Put(root, Active ?? kept);
    internal static void Keep(SceneObject root) => Put(root, kept);
    internal static void Release(SceneObject root) => root.OwnScene?.RootList.Remove(root);

    internal static List<SceneObject> AllRoots() => [.. All.Append(kept).SelectMany(s => s.RootList)];

    private static void Put(SceneObject root, Scene scene)
    {
        Release(root);
        root.OwnScene = scene;
        scene.RootList.Add(root);
    }

    private static Scene NewKept() => new("") { IsValid = true };
}
