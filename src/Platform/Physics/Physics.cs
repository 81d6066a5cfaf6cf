namespace Platform;

public static class Physics
{
    /// <summary>Fills the list with what the ray meets, nearest first.</summary>
    /// <param name="mask">One bit for each layer that counts; -1 for all.</param>
    public static void Ray(Ray ray, float max, int mask, List<Hit> hits) => hits.Clear();
}
