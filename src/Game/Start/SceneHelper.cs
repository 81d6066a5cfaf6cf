using System.Runtime.CompilerServices;

namespace HV;

/// <summary>Loads scenes beside each other and switches between lobby and stadium.</summary>
public static partial class SceneHelper
{
    private const string Folder = "Assets/";

    /// <summary>Whether a root object was active when its scene was first shown or hidden.</summary>
    private static readonly ConditionalWeakTable<SceneObject, StrongBox<bool>> sceneRootObjectsActivable = [];

    /// <summary>Loads what is missing, then shows these scenes, hides those and unloads all others.</summary>
    /// <param name="failed">Gets the scene that could not be loaded; everything then stays as it was.</param>
    public static LoadingSceneProgress LoadScenes(
        IReadOnlyList<string> loads, IReadOnlyList<string>? hides = null, Action? completed = null, Action<string>? failed = null)
    {
        return LoadScenesAsync(loads, Change, loadBackground: false);

        void Change()
        {
            if (failed != null && loads.FirstOrDefault(static name => Find(name) == null) is { } missing)
            {
                failed(missing);
                return;
            }
            ChangeScenes(loads, hides ?? []);
            completed?.Invoke();
        }
    }

    public static LoadingSceneProgress LoadScenesAsync(IReadOnlyList<string> loads, Action? completed, bool loadBackground)
    {
        var progress = new LoadingSceneProgress();
        var names = loads.Where(n => n.Length > 0).ToList();
        var left = names.Count;
        foreach (var name in names)
        {
            if (Find(name) != null)
            {
                Done(name);
                continue;
            }
            var load = Scenes.Load(Folder + name);
            progress.AddOperation(load, name);
            load.Completed += () => Done(name);
        }
        return progress;

        void Done(string name)
        {
            if (loadBackground) SetSceneRootActive(name, false);
            if (--left == 0) completed?.Invoke();
        }
    }

    public static void ChangeScenes(IReadOnlyList<string> loads, IReadOnlyList<string> hides)
    {
        foreach (var scene in Scenes.Loaded.ToArray())
        {
            if (loads.Any(n => Is(scene, n)))
            {
                SetSceneRootActive(scene, true);
            }
            else
            {
                SetSceneRootActive(scene, false);
                if (!hides.Any(n => Is(scene, n)) && scene.IsValid) Scenes.Unload(scene);
            }
        }
        Scenes.Active = Find(loads[0]);
    }

    public static void SetSceneRootActive(string path, bool active)
    {
        foreach (var scene in Scenes.Loaded.Where(s => Is(s, path)).ToArray()) SetSceneRootActive(scene, active);
    }

    /// <summary>Hides the roots of a scene, or shows those that were active at first.</summary>
    public static void SetSceneRootActive(Scene scene, bool active)
    {
        if (!scene.IsValid) Log.Warn("scene is not valid");
        foreach (var root in scene.Roots.ToArray())
        {
            var first = sceneRootObjectsActivable.GetValue(root, static r => new StrongBox<bool>(r.ActiveSelf));
            root.SetActive(active && first.Value);
        }
    }

    public static void UnLoadScene(string path)
    {
        foreach (var scene in Scenes.Loaded.Where(s => Is(s, path)).ToArray())
        {
            if (scene.IsValid) Scenes.Unload(scene);
            else Log.Warn("scene is not valid");
        }
    }

    public static void UnloadScnesExcept(IReadOnlyList<string> excepts)
    {
        foreach (var scene in Scenes.Loaded.Where(s => !excepts.Any(name => Is(s, name))).ToArray()) Scenes.Unload(scene);
    }

    private static Scene? Find(string name) => Scenes.Loaded.FirstOrDefault(s => Is(s, name));
    private static bool Is(Scene scene, string name) => scene.Path == $"{Folder}{name}.scene";
}
