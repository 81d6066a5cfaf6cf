/*
 * Notifies listeners with one value; Invoke casts each to Action<T>, so a delegate added through
 * AddListener must fit that type or the raise throws.
 */
namespace Common;

public sealed class Event<T> : EventBase
{
    public bool HaveListener => Count > 0;

    public void Invoke(T value) => Raise(value, static (listener, v) => ((Action<T>)listener)(v));

    public static Event<T> operator +(Event<T> raised, Action<T> listener)
    {
        raised.AddListener(listener);
        return raised;
    }

    public static Event<T> operator -(Event<T> raised, Action<T> listener)
    {
        raised.RemoveListener(listener);
        return raised;
    }
}
