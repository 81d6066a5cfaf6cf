namespace Platform;

/// <summary>A <see cref="UiEvent"/> that hands its listeners a value.</summary>
public sealed class UiEvent<T> : UiEventBase
{
    private Action<T>[] listeners = [];

    internal override Type? ValueType => typeof(T);

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];
    public void Remove(Action<T> listener) => listeners = Without(listeners, listener);

    /// <summary>Removes the listeners added by code; those of the template stay.</summary>
    public void Clear() => listeners = [];

    /// <summary>A listener that throws is logged, and the later ones still run.</summary>
    public void Invoke(T value)
    {
        var now = listeners;
        CallBound(value);
        foreach (var listener in now)
        {
            try
            {
                listener(value);
            }
            catch (Exception e)
            {
                Report(listener, e);
            }
        }
    }
}
