/*
 * Copies a tree of scene objects in two passes. Tree makes the objects and components and notes
 * each pair in a CopyMap; only then does Fill copy the fields. The order matters, because a field
 * may refer to something that stands later in the tree.
 */
namespace Platform;

/// <summary>Copies object trees in their present state.</summary>
internal static class Cloner
{
    [ThreadStatic] private static CopyMap? spare;

    /// <param name="awake">False for a copy that stays part of a template.</param>
    public static SceneObject Copy(SceneObject source, SceneObject? parent, bool awake)
    {
        // Taking the spare map away makes a copy started inside OnCopied, on this thread, use a
        // map of its own.
        var map = spare ?? new CopyMap();
        spare = null;
        var copy = Tree(source, map);
        foreach (var (from, to) in map.Components) Fill(from, to, map);
        map.Clear();
        spare = map;

        copy.Settle(parent, awake);
        return copy;
    }

    private static void Fill(Component from, Component to, CopyMap map)
    {
        CopyPlan.Of(from.GetType()).Fill(from, to, map);
        to.OnCopied(from);
    }

    private static SceneObject Tree(SceneObject source, CopyMap map)
    {
        var copy = SceneObject.CopyShell(source);
        map.Add(source, copy);
        foreach (var c in source.Components)
        {
            if (c.Dying) continue;
            var twin = CopyPlan.Of(c.GetType()).Make();
            twin.TakeSwitch(c);
            copy.AddSleeping(twin);
            map.Add(c, twin);
        }
        foreach (var child in source.Children)
            if (!child.Dying) Tree(child, map).PutBelow(copy);
        return copy;
    }
}
