namespace Platform;

/// <summary>Reads the forms in which templates place rectangles.</summary>
internal static class TemplateRect
{
    private static readonly Vector2 Frame = new(1920, 1080);

    private static readonly Dictionary<string, Vector2> Points = new(StringComparer.Ordinal)
    {
        ["center"] = new(.5f, .5f),
        ["left"] = new(0, .5f),
        ["right"] = new(1, .5f),
        ["top"] = new(.5f, 1),
        ["bottom"] = new(.5f, 0),
        ["topleft"] = new(0, 1),
        ["topright"] = new(1, 1),
        ["bottomleft"] = new(0, 0),
        ["bottomright"] = new(1, 0),
    };

    public static void Apply(RectTransform rect, string text)
    {
        var split = text.IndexOf(' ');
        var kind = split < 0 ? text : text[..split];
        var n = TemplateValues.Numbers(split < 0 ? "" : text[split..], 4);
        if (kind == "fill") rect.Fill(n[0], n[1], n[2], n[3]);
        else if (kind == "box") Box(rect, new Vector2(n[0], n[1]), new Vector2(n[2], n[3]));
        else if (Points.TryGetValue(kind, out var point)) Hold(rect, point, new Vector2(n[0], n[1]), new Vector2(n[2], n[3]));
        else throw new FormatException($"\"{kind}\" is neither fill, box nor one of {string.Join(", ", Points.Keys)}");
    }

    private static void Hold(RectTransform rect, Vector2 point, Vector2 position, Vector2 size)
    {
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = point;
        rect.AnchoredPosition = position;
        rect.SizeDelta = size;
    }

    // held by the parent's centre, so that the frame stays in the middle of wider and higher windows
    private static void Box(RectTransform rect, Vector2 topLeft, Vector2 size)
    {
        var center = new Vector2(topLeft.X + size.X / 2, Frame.Y - topLeft.Y - size.Y / 2);
        Hold(rect, new Vector2(.5f), center - InFrame(rect.Parent as RectTransform).Center, size);
    }

    /// <summary>Where a rectangle lies in a window of exactly the frame's size, y up.</summary>
    private static RectF InFrame(RectTransform? rect)
    {
        if (rect == null) return new RectF(0, 0, Frame.X, Frame.Y);
        var parent = InFrame(rect.Parent as RectTransform);
        return RectF.FromCorners(parent.Min + rect.AnchorMin * parent.Size + rect.OffsetMin, parent.Min + rect.AnchorMax * parent.Size + rect.OffsetMax);
    }
}
