namespace Common;

/// <summary>An ordered list of listeners; a raise calls those that were there when it began.</summary>
public abstract class EventBase
{
    private readonly List<Delegate> listeners = [];
    private readonly List<Delegate> InvokeList = [];
    private bool raising;

    public int Count => listeners.Count;

    public void AddListener(Delegate listener)
    {
        if (listeners.Exists(old => DelegateHelper.DelegateEqual(old, listener)))
            Log.Error($"class :{listener.Method.DeclaringType?.Name} method: {listener.Method.Name} register event muti times");
        listeners.Add(listener);
    }

    public void RemoveListener(Delegate listener) => listeners.Remove(listener);

    public void Clear() => listeners.Clear();

    /// <summary>Calls all listeners; what one throws ends the raise and reaches the caller.</summary>
    protected void Raise<TCall>(TCall values, Action<Delegate, TCall> call)
    {
        // a listener may raise the same event again: only the outermost raise may use the shared list
        var nested = raising;
        var snapshot = nested ? [.. listeners] : InvokeList;
        if (!nested)
        {
            snapshot.Clear();
            snapshot.AddRange(listeners);
        }
        raising = true;
        try
        {
            foreach (var listener in snapshot) call(listener, values);
        }
        finally
        {
            raising = nested;
            // or it would keep listeners alive that have left
            snapshot.Clear();
        }
    }
}
