/*
 * Notifies Action listeners without a value; Raise needs one, so Invoke passes an unused 0 and
 * casts each listener back.
 */
namespace Common;

public sealed class Event : EventBase
{
    public void Invoke() => Raise(0, static (listener, _) => ((Action)listener)());

    public static Event operator +(Event raised, Action listener)
    {
        raised.AddListener(listener);
        return raised;
    }

    public static Event operator -(Event raised, Action listener)
    {
        raised.RemoveListener(listener);
        return raised;
    }
}
