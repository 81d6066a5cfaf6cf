namespace Common;

/// <summary>Gives a plain service its one instance, made at the first use by any thread.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static readonly object syncRoot = new();
    private static T? _instance;

    public static T Instance
    {
        get
        {
            lock (syncRoot)
            {
                if (_instance != null) return _instance;
                _instance = new T();
                Loop.OnReset(Forget);
                return _instance;
            }
        }
    }

    private static void Forget()
    {
        lock (syncRoot) _instance = null;
    }
}
