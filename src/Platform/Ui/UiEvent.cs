namespace Platform;

/// <summary>Calls its listeners in order: first those bound by the template, then those added by code.</summary>
public sealed class UiEvent : UiEventBase
{
    // replaced, never changed, so that listeners may add and remove while the event runs
    private Action[] listeners = [];

    internal override Type? ValueType => null;

    public void Add(Action listener) => listeners = [.. listeners, listener];
    public void Remove(Action listener) => listeners = Without(listeners, listener);

    /// <summary>Removes the listeners added by code; those of the template stay.</summary>
    public void Clear() => listeners = [];

    /// <summary>A listener that throws is logged, and the later ones still run.</summary>
    public void Invoke()
    {
        var now = listeners;
        CallBound(null);
        foreach (var listener in now)
        {
            try
            {
                listener();
            }
            catch (Exception e)
            {
                Report(listener, e);
            }
        }
    }
}
