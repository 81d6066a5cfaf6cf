namespace Common;

public static class Extentions
{
    /// <summary>The match engine counts z upwards, the scene y.</summary>
    public static Vector3 ToScene(this Vector3 v) => new(v.X, v.Z, v.Y);
    public static Quaternion ToScene(this Quaternion q) => new(-q.X, -q.Z, -q.Y, q.W);
    public static Vector3 ToEngineVector(this Vector3 v) => v.ToScene();
    public static Quaternion ToEngineQuaternion(this Quaternion q) => q.ToScene();

    /// <summary>The first object of this name: the object itself, then all below, depth first.</summary>
    public static SceneObject? FindInChildren(this SceneObject transform, string name) => transform.FindDeep(name);

    public static SceneObject? FindChildRecursive(this SceneObject parent, string childName, bool ignoreCase)
    {
        if (string.Equals(parent.Name, childName, ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal)) return parent;
        foreach (var child in parent.Children)
            if (child.FindChildRecursive(childName, ignoreCase) is { } found) return found;
        return null;
    }

    public static void HideChilds(this SceneObject t)
    {
        foreach (var child in t.Children) child.SetActive(false);
    }

    public static T AddComponentNotExist<T>(this SceneObject obj) where T : Component, new() => obj.Get<T>() ?? obj.Add<T>();

    public static T? RandomGet<T>(this IReadOnlyList<T>? list) => list is { Count: > 0 } ? list[Rng.Shared.Range(0, list.Count)] : default;

    /// <summary>A copy with those first that meet the condition, each part in its order, filled up to the capacity.</summary>
    public static List<T> CutInLine<T>(this IEnumerable<T> teams, int capacity, Func<T, bool> condition) =>
        [.. teams.OrderByDescending(condition).Take(capacity)];

    /// <summary>A mixed copy: each place in turn changes with any place of the list.</summary>
    public static List<T> Shuffle<T>(this IReadOnlyList<T> list)
    {
        List<T> mixed = [.. list];
        for (var i = 0; i < mixed.Count; i++)
        {
            var j = Rng.Shared.Range(0, mixed.Count);
            (mixed[i], mixed[j]) = (mixed[j], mixed[i]);
        }
        return mixed;
    }
}
