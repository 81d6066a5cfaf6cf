/*
 * Draws a named icon as a centred square, one quad for each colour layer. The shorter side of the
 * rectangle, in pixels, is part of the key into IconSet.Cells, so each size has its own picture.
 */
namespace Platform;

/// <summary>A drawn sign, such as "back" or "trophy", as large as fits into its rectangle.</summary>
public sealed class Icon : Image
{
    public string icon = "";

    /// <summary>Left and right are exchanged.</summary>
    public bool mirrored;

    public override void Build(UiMesh mesh)
    {
        var layers = IconSet.Get(icon);
        var rect = Rect.Rect;
        var side = MathF.Min(rect.Width, rect.Height);
        var size = (int)MathF.Round(side * mesh.Place.TextScale);
        if (layers.Length == 0 || size <= 0) return;
        var box = new RectF(rect.Center.X - side / 2, rect.Center.Y - side / 2, side, side);
        for (var i = 0; i < layers.Length; i++)
        {
            var cell = IconSet.Cells[new IconKey(icon, i, size)];
            // A negative width runs the picture backwards: X .2 and Width .1 become X .3 and Width
            // -.1.
            var uv = mirrored ? cell.Uv with { X = cell.Uv.X + cell.Uv.Width, Width = -cell.Uv.Width } : cell.Uv;
            // A layer's own colour wins over the graphic's, of which only the alpha is applied.
            var tint = layers[i][0].Color is { } own ? own.Faded(color.A) : color;
            if (type == ImageType.Filled) mesh.Picture(cell.Page, Filled(box), Filled(uv), tint);
            else if (mesh.Place.Straight) mesh.Quad(cell.Page, mesh.ToPixels(box) with { Width = size, Height = size }, uv, mesh.Filter.Pack(tint));
            else mesh.Picture(cell.Page, box, uv, tint);
        }
    }
}
