namespace Common;

/// <summary>Keeps released objects of one type and lends the oldest again.</summary>
public class ObjectPool<T> where T : IRecycleable, new()
{
    private static readonly Lazy<ObjectPool<T>> instance = new(() => new ObjectPool<T>());
    private readonly Queue<T> pool = new();

    public static ObjectPool<T> Instance => instance.Value;

    /// <summary>How many objects wait. Setting it drops the oldest or makes new ones.</summary>
    public int Capacity
    {
        get
        {
            lock (pool) return pool.Count;
        }
        set
        {
            lock (pool)
            {
                while (pool.Count > value) pool.Dequeue();
                while (pool.Count < value) pool.Enqueue(InternalCreate());
            }
        }
    }

    public T GetFromPool()
    {
        lock (pool)
            if (pool.TryDequeue(out var old)) return old;
        return InternalCreate();
    }

    public void Release(T releasedObj)
    {
        releasedObj.OnReleaseToPool();
        lock (pool) pool.Enqueue(releasedObj);
    }

    internal static T InternalCreate()
    {
        var made = new T();
        made.OnCreateFromPool();
        return made;
    }
}
