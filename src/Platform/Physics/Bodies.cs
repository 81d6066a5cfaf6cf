/*
 * Steps the listed bodies by index, since foreach would throw if the list changed.
 */
namespace Platform;

/// <summary>Moves all simple bodies.</summary>
internal static class Bodies
{
    public static List<Body> All { get; } = [];

    public static void Step(float delta)
    {
        for (var i = 0; i < All.Count; i++) All[i].Step(delta);
    }
}
