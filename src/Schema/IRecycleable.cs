namespace Common;

/// <summary>An object that a pool lends again and again.</summary>
public interface IRecycleable
{
    /// <summary>Called once, when the pool makes the object.</summary>
    void OnCreateFromPool();

    /// <summary>Called at every return to the pool: the object empties itself.</summary>
    void OnReleaseToPool();
}
