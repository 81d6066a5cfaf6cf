namespace HV;

/// <summary>Makes pictures in a scene of its own, which it loads whenever there is work and the scene is not there.</summary>
public abstract class PicGenerater<T> : MonoSingleton<T> where T : PicGenerater<T>, new()
{
    private bool loading;

    /// <summary>The camera of the scene; it goes with the scene.</summary>
    protected Camera? camera { get; private set; }

    /// <summary>The scene while it is loaded.</summary>
    protected Scene? Studio => Scenes.Loaded.FirstOrDefault(scene => scene.Name == Path.GetFileName(ScenePath));

    protected abstract string ScenePath { get; }

    /// <summary>In the frame that puts the scene away its objects are still there, but aren't seen any more.</summary>
    private bool IsOpen => Studio != null && camera.Alive();

    /// <summary>Finds the objects of the scene, once it is loaded.</summary>
    public virtual void Init()
    {
        if (IsOpen || Studio is not { Roots: [var root, ..] }) return;
        camera = root.GetInChildren<Camera>()!;
        camera.Enabled = false;
        OnInit(root);
    }

    protected override void Initial() => Owner.Persist();

    protected abstract void OnInit(SceneObject root);

    protected virtual void LoadScene()
    {
        loading = true;
        Scenes.Load(ScenePath).Completed += () => loading = false;
    }

    /// <summary>Whether somebody waits for a picture.</summary>
    protected abstract bool CheckEnableUpdate();

    /// <summary>Draws one batch; the scene is bound.</summary>
    protected abstract void ConsumeTask();

    protected override void Update()
    {
        if (!CheckEnableUpdate()) return;
        Init();
        if (IsOpen) ConsumeTask();
        else if (!loading) LoadScene();
    }
}
