/*
 * Notifies listeners with three values through one tuple; the operators change this object and
 * return it, so += on a field or property keeps the same event and its earlier listeners.
 */
namespace Common;

public sealed class Event<T1, T2, T3> : EventBase
{
    public void Invoke(T1 value1, T2 value2, T3 value3) =>
        Raise((value1, value2, value3), static (listener, v) => ((Action<T1, T2, T3>)listener)(v.value1, v.value2, v.value3));

    public static Event<T1, T2, T3> operator +(Event<T1, T2, T3> raised, Action<T1, T2, T3> listener)
    {
        raised.AddListener(listener);
        return raised;
    }

    public static Event<T1, T2, T3> operator -(Event<T1, T2, T3> raised, Action<T1, T2, T3> listener)
    {
        raised.RemoveListener(listener);
        return raised;
    }
}
