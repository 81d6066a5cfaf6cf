namespace Platform;

public static class Physics
{
    private static readonly List<Hit> Pointed = [];

    /// <summary>Fills the list with what the ray meets, nearest first.</summary>
    /// <param name="mask">One bit for each layer that counts; -1 for all.</param>
    public static void Ray(Ray ray, float max, int mask, List<Hit> hits)
    {
        hits.Clear();
        foreach (var collider in Collider.All)
            if ((1 << collider.Owner.Layer & mask) != 0 && collider.Meet(ray, max) is { } hit) hits.Add(hit);
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>What the main camera sees at a point of the window.</summary>
    internal static SceneObject? Under(Vector2 point)
    {
        if (Camera.Main is not { } camera) return null;
        Ray(camera.ToRay(point), camera.far, camera.cull, Pointed);
        var nearest = Pointed.Count > 0 ? Pointed[0].Object : null;
        // or it would keep the scene alive until the next look
        Pointed.Clear();
        return nearest;
    }
}
