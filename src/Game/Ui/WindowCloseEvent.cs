namespace Common;

/// <summary>An event that carries a window's id or name.</summary>
public sealed class WindowCloseEvent : EventBase
{
    public void Invoke(string window) => Raise(window, static (listener, name) => ((Action<string>)listener)(name));
    public void AddListener(Action<string> listener) => AddListener((Delegate)listener);
    public void RemoveListener(Action<string> listener) => RemoveListener((Delegate)listener);
}
