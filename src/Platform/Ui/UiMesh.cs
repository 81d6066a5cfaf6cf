using System.Runtime.InteropServices;

namespace Platform;

/// <summary>
/// Takes the shapes of widgets, in their own units from the pivot, y up, and turns them into quads in pixels.
/// Edges are smoothed by a border one pixel wide.
/// </summary>
public sealed partial class UiMesh
{
    private UiDrawList list = new();
    private Texture? texture;
    private int first;

    internal UiPlace Place { get; set; }
    internal UiFilter Filter { get; set; } = UiFilter.None;

    internal RectInt Clip
    {
        get;
        set
        {
            if (field == value) return;
            Finish();
            field = value;
        }
    }

    internal Material? Material
    {
        get;
        set
        {
            if (field == value) return;
            Finish();
            field = value;
        }
    }

    public void Rectangle(RectF box, Color color)
    {
        if (Place.Straight) Quad(PictureAtlas.PageOr(texture), ToPixels(box), PlainUv, Filter.Pack(color));
        else Shape([box.Min, new Vector2(box.X, box.Y + box.Height), box.Max, new Vector2(box.X + box.Width, box.Y)], color);
    }

    /// <summary>A part of a texture; <paramref name="uv"/> runs from 0 to 1, from the lower left.</summary>
    public void Picture(Texture texture, RectF box, RectF uv, Color color)
    {
        var rgba = Filter.Pack(color);
        if (Place.Straight)
        {
            Quad(texture, ToPixels(box), uv, rgba);
            return;
        }
        var v = Quads(texture, 1);
        Set(ref v[0], Place.ToPixels(box.Min), uv.Min, rgba);
        Set(ref v[1], Place.ToPixels(new Vector2(box.X, box.Y + box.Height)), new Vector2(uv.X, uv.Y + uv.Height), rgba);
        Set(ref v[2], Place.ToPixels(box.Max), uv.Max, rgba);
        Set(ref v[3], Place.ToPixels(new Vector2(box.X + box.Width, box.Y)), new Vector2(uv.X + uv.Width, uv.Y), rgba);
    }

    /// <summary>A convex shape.</summary>
    public void Shape(ReadOnlySpan<Vector2> corners, Color color)
    {
        Span<Vector2> points = stackalloc Vector2[corners.Length];
        Span<uint> colors = stackalloc uint[corners.Length];
        for (var i = 0; i < points.Length; i++) points[i] = Place.ToPixels(corners[i]);
        colors.Fill(Filter.Pack(color));
        Fill(points, colors);
    }

    public void Line(ReadOnlySpan<Vector2> points, float width, Color color, bool closed = false)
    {
        if (points.Length < 2) return;
        var half = MathF.Max(1, width * Place.Scale) / 2;
        var rgba = Filter.Pack(color);
        var last = closed ? points.Length : points.Length - 1;
        for (var i = 0; i < last; i++)
        {
            var (a, b) = (Place.ToPixels(points[i]), Place.ToPixels(points[(i + 1) % points.Length]));
            if (a == b) continue;
            var before = i > 0 || closed ? Place.ToPixels(points[(i + points.Length - 1) % points.Length]) : a;
            var after = i + 2 < points.Length || closed ? Place.ToPixels(points[(i + 2) % points.Length]) : b;
            Band(a, b, Miter(before, a, b), Miter(a, b, after), half, rgba);
        }
    }

    internal void Begin(UiDrawList into)
    {
        list = into;
        (texture, first) = (null, into.Vertices.Count);
        (Filter, Material) = (UiFilter.None, null);
    }

    /// <summary>Closes the open batch: what follows has another texture, material or clip.</summary>
    internal void Finish()
    {
        var count = list.Vertices.Count - first;
        if (count > 0) list.Batches.Add(new UiBatch(texture, Material, first, count, Clip, null));
        first += count;
    }

    internal void Add(Renderer renderer)
    {
        Finish();
        list.Batches.Add(new UiBatch(null, null, first, 0, Clip, renderer, Filter.Alpha));
    }

    /// <summary>Edges on whole pixels, and never less than one pixel wide.</summary>
    internal RectF ToPixels(RectF box)
    {
        var (min, max) = (Place.ToPixels(box.Min), Place.ToPixels(box.Max));
        float x = MathF.Round(min.X), y = MathF.Round(min.Y);
        return new RectF(x, y,
            box.Width > 0 ? MathF.Max(1, MathF.Round(max.X) - x) : 0,
            box.Height > 0 ? MathF.Max(1, MathF.Round(max.Y) - y) : 0);
    }

    internal void Quad(Texture texture, RectF box, RectF uv, uint rgba)
    {
        var v = Quads(texture, 1);
        Set(ref v[0], box.Min, uv.Min, rgba);
        Set(ref v[1], new Vector2(box.X, box.Y + box.Height), new Vector2(uv.X, uv.Y + uv.Height), rgba);
        Set(ref v[2], box.Max, uv.Max, rgba);
        Set(ref v[3], new Vector2(box.X + box.Width, box.Y), new Vector2(uv.X + uv.Width, uv.Y), rgba);
    }

    /// <summary>Room for so many quads of four vertices.</summary>
    internal Span<UiVertex> Quads(Texture texture, int count)
    {
        if (texture != this.texture)
        {
            Finish();
            this.texture = texture;
        }
        var start = list.Vertices.Count;
        CollectionsMarshal.SetCount(list.Vertices, start + count * 4);
        return CollectionsMarshal.AsSpan(list.Vertices)[start..];
    }

    internal static void Set(ref UiVertex v, Vector2 pos, Vector2 uv, uint rgba)
    {
        v.Pos = pos;
        v.Uv = uv;
        v.Rgba = rgba;
        v.Sdf = 0;
    }

    private static RectF PlainUv => new(PictureAtlas.PlainUv.X, PictureAtlas.PlainUv.Y, 0, 0);
}
