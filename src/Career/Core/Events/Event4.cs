/*
 * Notifies listeners with four values, which travel through Raise as one tuple; adding a listener
 * twice logs an error yet calls it twice, and each removal takes away only one of the two.
 */
namespace Common;

public sealed class Event<T1, T2, T3, T4> : EventBase
{
    public void Invoke(T1 value1, T2 value2, T3 value3, T4 value4) =>
        Raise((value1, value2, value3, value4), static (listener, v) => ((Action<T1, T2, T3, T4>)listener)(v.value1, v.value2, v.value3, v.value4));

    public static Event<T1, T2, T3, T4> operator +(Event<T1, T2, T3, T4> raised, Action<T1, T2, T3, T4> listener)
    {
        raised.AddListener(listener);
        return raised;
    }

    public static Event<T1, T2, T3, T4> operator -(Event<T1, T2, T3, T4> raised, Action<T1, T2, T3, T4> listener)
    {
        raised.RemoveListener(listener);
        return raised;
    }
}
