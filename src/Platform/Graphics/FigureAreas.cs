using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Where figures and other small things are seen in a picture, with their shadows: few pixels, but those that everybody looks at.</summary>
internal sealed class FigureAreas
{
    // metres: longer shadows of a low sun and those of things that hang high are left as they are
    private const float LongestShadow = 2, Highest = 1, LargestThing = 9;

    /// <summary>The grass behind a near figure is softened with him; the crowd beyond it shows no steps and is left as it is.</summary>
    private const float LeastReach = 40;

    private readonly List<SoftArea> areas = [];

    public ReadOnlySpan<SoftArea> All => CollectionsMarshal.AsSpan(areas);

    public void Clear() => areas.Clear();

    public void Add(Bounds figure, float distance, in Matrix4x4 viewProjection, RenderTexture picture)
    {
        if (Vector3.Max(figure.Size, new(LargestThing)) != new Vector3(LargestThing)) return;
        var whole = figure.Min.Y < Highest ? WithShadow(figure) : figure;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (var corner = 0; corner < 8; corner++)
        {
            var at = new Vector3(
                (corner & 1) == 0 ? whole.Min.X : whole.Max.X,
                (corner & 2) == 0 ? whole.Min.Y : whole.Max.Y,
                (corner & 4) == 0 ? whole.Min.Z : whole.Max.Z);
            var seen = Vector4.Transform(new Vector4(at, 1), viewProjection);
            if (seen.W < .01f) return;
            var place = (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * new Vector2(picture.Width, picture.Height);
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }
        var covered = new RectInt((int)low.X, (int)low.Y, (int)(high.X - low.X) + 2, (int)(high.Y - low.Y) + 2);
        var area = covered.Intersect(new(0, 0, picture.Width, picture.Height));
        if (!area.Empty) Add(area, MathF.Max(LeastReach, 2 * distance));
    }

    private static Bounds WithShadow(Bounds figure)
    {
        var light = SceneLight.Now.Directions[0];
        var shadow = new Vector3(-light.X, 0, -light.Z) / MathF.Max(light.Y, .1f) * figure.Max.Y;
        if (shadow.Length() is > LongestShadow and var length) shadow *= LongestShadow / length;
        return figure.With(figure.Min with { Y = 0 } + shadow).With(figure.Max with { Y = 0 } + shadow);
    }

    /// <summary>The parts of a figure lie over each other and count once.</summary>
    private void Add(RectInt area, float reach)
    {
        for (var i = 0; i < areas.Count; i++)
        {
            var (known, knownReach) = areas[i];
            var both = known.With(area);
            if (Size(both) > Size(known) + Size(area) || MathF.Abs(reach - knownReach) > LeastReach / 2) continue;
            areas[i] = new(both, MathF.Max(reach, knownReach));
            return;
        }
        areas.Add(new(area, reach));
    }

    private static int Size(RectInt area) => area.Width * area.Height;
}
