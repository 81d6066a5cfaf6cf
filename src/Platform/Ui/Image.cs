/*
 * Draws a rectangle or a sprite in one of several ways, chosen by type. Build first settles the
 * box, by shape and then by fill, and leaves when nothing remains. Slices and tiles split the box
 * into several pictures. Part turns the sprite's pixels into shares of its texture for all of
 * them.
 */
namespace Platform;

/// <summary>A sprite, or a plain rectangle without one.</summary>
public class Image : Graphic
{
    public Sprite? sprite;
    public ImageType type;
    public float fillAmount = 1;
    public FillFrom fillFrom;

    /// <summary>Fits the sprite inside the rectangle without stretching it.</summary>
    public bool keepShape;

    public override void Build(UiMesh mesh)
    {
        var box = keepShape && sprite != null ? Fitted(Rect.Rect, sprite.Rect.Size) : Rect.Rect;
        if (type == ImageType.Filled) box = Filled(box);
        if (box.Width <= 0 || box.Height <= 0) return;
        if (sprite == null) mesh.Rectangle(box, color);
        else if (type == ImageType.Sliced && sprite.Border != default) DrawSlices(mesh, sprite, box);
        else if (type == ImageType.Tiled) DrawTiles(mesh, sprite, box);
        else mesh.Picture(sprite.Texture, box, Part(sprite, type == ImageType.Filled ? Filled(sprite.Rect) : sprite.Rect), color);
    }

    private static RectF Fitted(RectF box, Vector2 size)
    {
        // The smaller ratio wins, so both sides fit: a 50 by 50 sprite in a 200 by 100 box becomes
        // 100 by 100, centred.
        var scale = MathF.Min(box.Width / size.X, box.Height / size.Y);
        return RectF.FromCorners(box.Center - size * scale / 2, box.Center + size * scale / 2);
    }

    /// <summary>
    /// Box and sprite area are cut by the same share, so the picture is cropped, not squeezed. From
    /// the right, a quarter of a width of 100 moves X by 75 and leaves 25.
    /// </summary>
    private protected RectF Filled(RectF box)
    {
        var share = Math.Clamp(fillAmount, 0, 1);
        return fillFrom switch
        {
            FillFrom.Left => box with { Width = box.Width * share },
            FillFrom.Right => box with { X = box.X + box.Width * (1 - share), Width = box.Width * share },
            FillFrom.Bottom => box with { Height = box.Height * share },
            _ => box with { Y = box.Y + box.Height * (1 - share), Height = box.Height * share },
        };
    }

    private void DrawTiles(UiMesh mesh, Sprite sprite, RectF box)
    {
        var (size, part) = (sprite.Rect.Size, sprite.Rect);
        // Both loops step by the sprite's size, which has to be above zero.
        for (var y = 0f; y < box.Height; y += size.Y)
        {
            for (var x = 0f; x < box.Width; x += size.X)
            {
                // The last tile is cut, not squeezed: a width of 250 takes tiles of 100, 100 and
                // 50.
                var seen = Vector2.Min(size, box.Size - new Vector2(x, y));
                var place = new RectF(box.X + x, box.Y + y, seen.X, seen.Y);
                mesh.Picture(sprite.Texture, place, Part(sprite, part with { Width = seen.X, Height = seen.Y }), color);
            }
        }
    }

    private void DrawSlices(UiMesh mesh, Sprite sprite, RectF box)
    {
        var b = sprite.Border;
        // borders that don't fit shrink together
        var shrink = MathF.Min(1, MathF.Min(box.Width / MathF.Max(1, b.X + b.Z), box.Height / MathF.Max(1, b.Y + b.W)));
        // Four edges bound three columns. With borders of 20 and 20 in a width of 30, shrink is
        // .75 and each takes 15.
        Span<float> x = [box.X, box.X + b.X * shrink, box.X + box.Width - b.Z * shrink, box.X + box.Width];
        Span<float> y = [box.Y, box.Y + b.Y * shrink, box.Y + box.Height - b.W * shrink, box.Y + box.Height];
        var r = sprite.Rect;
        // The sprite's edges are not shrunk, so a narrowed border still shows its whole picture.
        Span<float> u = [r.X, r.X + b.X, r.X + r.Width - b.Z, r.X + r.Width];
        Span<float> v = [r.Y, r.Y + b.Y, r.Y + r.Height - b.W, r.Y + r.Height];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = new RectF(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (part.Width <= 0 || part.Height <= 0) continue;
                mesh.Picture(sprite.Texture, part, Part(sprite, new RectF(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row])), color);
            }
        }
    }

    private static RectF Part(Sprite sprite, RectF pixels)
    {
        var size = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        return RectF.FromCorners(pixels.Min / size, pixels.Max / size);
    }
}
