/*
 * Notifies listeners with two values, packed into one tuple because Raise carries a single
 * argument; the static lambda unpacks them and so captures nothing.
 */
namespace Common;

public sealed class Event<T1, T2> : EventBase
{
    public void Invoke(T1 value1, T2 value2) =>
        Raise((value1, value2), static (listener, v) => ((Action<T1, T2>)listener)(v.value1, v.value2));

    public static Event<T1, T2> operator +(Event<T1, T2> raised, Action<T1, T2> listener)
    {
        raised.AddListener(listener);
        return raised;
    }

    public static Event<T1, T2> operator -(Event<T1, T2> raised, Action<T1, T2> listener)
    {
        raised.RemoveListener(listener);
        return raised;
    }
}
