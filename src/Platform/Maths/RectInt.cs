/*
 * Cuts and joins whole-number rectangles, treating one without width or height as empty.
 */
namespace Platform;

public record struct RectInt(int X, int Y, int Width, int Height)
{
    public readonly bool Empty => Width <= 0 || Height <= 0;

    public readonly RectInt Intersect(RectInt o)
    {
        int x = Math.Max(X, o.X), y = Math.Max(Y, o.Y);
        // Clamping at 0 makes rectangles that lie apart give an empty one: 0 to 10 and 20 to 25
        // would have width -10.
        return new(x, y, Math.Max(0, Math.Min(X + Width, o.X + o.Width) - x), Math.Max(0, Math.Min(Y + Height, o.Y + o.Height) - y));
    }

    /// <summary>The smallest one round both; an empty one adds nothing.</summary>
    public readonly RectInt With(RectInt o)
    {
        // Otherwise the corner of an empty one would stretch the result.
        if (Empty) return o;
        if (o.Empty) return this;
        int x = Math.Min(X, o.X), y = Math.Min(Y, o.Y);
        return new(x, y, Math.Max(X + Width, o.X + o.Width) - x, Math.Max(Y + Height, o.Y + o.Height) - y);
    }
}
