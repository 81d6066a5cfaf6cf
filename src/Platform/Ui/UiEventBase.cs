namespace Platform;

/// <summary>What all events of widgets share: the listeners that templates bind. Copies keep these and lose those added by code.</summary>
public abstract class UiEventBase
{
    private protected UiEventBase() { }

    internal TemplateListener[] Bound { get; set; } = [];

    /// <summary>The type of the value that listeners may take; none for plain events.</summary>
    internal abstract Type? ValueType { get; }

    private protected void CallBound(object? value)
    {
        foreach (var listener in Bound) listener.Call(value);
    }

    private protected static void Report(Delegate listener, Exception e) =>
        Faults.Report(listener.Target as Component, $"listener {listener.Method.DeclaringType?.Name}.{listener.Method.Name}", e);

    private protected static T[] Without<T>(T[] listeners, T gone) where T : Delegate
    {
        var at = Array.IndexOf(listeners, gone);
        return at < 0 ? listeners : [.. listeners[..at], .. listeners[(at + 1)..]];
    }
}
