namespace Common;

/// <summary>Gives a component its one registered instance, with a host object of its own where no scene holds one.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    private static T? ms_instance;

    public static T Instance => ms_instance.Alive() ? ms_instance : Instantiate();

    /// <summary>The registered component if there is one; asking makes none.</summary>
    public static T? Existing => ms_instance.Alive() ? ms_instance : null;

    protected static T Instantiate()
    {
        if (ms_instance.Alive()) return ms_instance;
        var host = new SceneObject("[Singleton]" + typeof(T).Name);
        ms_instance = host.Add<T>();
        ms_instance.Initial();
        return ms_instance;
    }

    protected virtual void Initial() { }

    protected override void Awake()
    {
        if (!ms_instance.Alive()) ms_instance = (T)this;
    }

    protected override void OnQuit() => ms_instance = null;
}
