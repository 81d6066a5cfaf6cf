namespace Platform;

/// <summary>The soft shadow of a panel with this rectangle, or of the label on the same object.</summary>
public sealed class Shadow : Image
{
    // one blurred square serves all sizes: its corners are stretched to the blur that is wanted
    private const int Side = 48, Reach = 16;
    private static readonly PictureCells<int> Cells = new(_ => Spread.Blur(Square(), Reach));

    /// <summary>How far the edge is softened; half of it lies outside the rectangle.</summary>
    public float blur;

    /// <summary>Where the shadow falls, y up.</summary>
    public Vector2 offset;

    public Shadow()
    {
        raycast = false;
        color = Color.Black;
    }

    public override void Build(UiMesh mesh)
    {
        if (Get<Label>() != null) return; // the label draws its own
        var cell = Cells[0];
        var rect = Rect.Rect;
        var box = rect with { X = rect.X + offset.X, Y = rect.Y + offset.Y };
        // the corner of the square's picture holds its margin and as much of the inside
        var (outside, margin) = (blur * 1.5f, (cell.Box.Width - Side) / 2);
        var inside = MathF.Min(outside, MathF.Min(box.Width, box.Height) / 2);
        Span<float> x = [box.X - outside, box.X + inside, box.X + box.Width - inside, box.X + box.Width + outside];
        Span<float> y = [box.Y - outside, box.Y + inside, box.Y + box.Height - inside, box.Y + box.Height + outside];
        var share = margin * 2 / cell.Box.Width;
        Span<float> t = [0, share, 1 - share, 1];
        for (var i = 0; i < 9; i++)
        {
            var (column, row) = (i % 3, i / 3);
            var part = new RectF(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
            var uv = RectF.FromCorners(new Vector2(t[column], t[row]) * cell.Uv.Size, new Vector2(t[column + 1], t[row + 1]) * cell.Uv.Size);
            if (part.Width > 0 && part.Height > 0) mesh.Picture(cell.Page, part, uv with { X = uv.X + cell.Uv.X, Y = uv.Y + cell.Uv.Y }, color);
        }
    }

    private static Coverage Square()
    {
        var pixels = new byte[Side * Side];
        pixels.AsSpan().Fill(255);
        return new Coverage(pixels, Side, Side, 0, 0);
    }
}
