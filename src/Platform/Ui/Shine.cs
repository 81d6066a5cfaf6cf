namespace Platform;

/// <summary>A slanted band of light that crosses a button now and then, in real time.</summary>
public sealed class Shine : Graphic
{
    private const float Slant = .45f;
    private const int MostCorners = 8;

    /// <summary>The cut corner of the surface below, which the light keeps to.</summary>
    public float cut;

    public float width = 44, seconds = .7f, pause = 2.8f;

    private double began;

    public override void Build(UiMesh mesh)
    {
        var share = (float)((Clock.Real - began) % (seconds + pause)) / seconds;
        if (share >= 1) return;
        var (min, max) = (Rect.Rect.Min, Rect.Rect.Max);
        var across = new Vector2(1, -Slant);
        var from = float.Lerp(min.X - Slant * max.Y - width, max.X - Slant * min.Y, share);
        ReadOnlySpan<Vector2> surface = [min, new(min.X, max.Y), max, new(max.X, min.Y + cut), new(max.X - cut, min.Y)];
        Span<Vector2> ahead = stackalloc Vector2[MostCorners];
        Span<Vector2> band = stackalloc Vector2[MostCorners];
        var corners = Beyond(ahead[..Beyond(surface, across, from, ahead)], -across, -from - width, band);
        if (corners >= 3) mesh.Shape(band[..corners], color);
    }

    protected internal override void OnEnable() => began = Clock.Real;

    /// <summary>The part of a convex shape that lies beyond a line; answers with the number of its corners.</summary>
    private static int Beyond(ReadOnlySpan<Vector2> shape, Vector2 normal, float distance, Span<Vector2> into)
    {
        var count = 0;
        for (var i = 0; i < shape.Length; i++)
        {
            var (a, b) = (shape[i], shape[(i + 1) % shape.Length]);
            var (overA, overB) = (Vector2.Dot(a, normal) - distance, Vector2.Dot(b, normal) - distance);
            if (overA >= 0 && a != b) into[count++] = a;
            if (overA * overB < 0) into[count++] = Vector2.Lerp(a, b, overA / (overA - overB));
        }
        return count;
    }
}
