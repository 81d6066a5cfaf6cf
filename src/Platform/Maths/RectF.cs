/*
 * Places a rectangle in floats; its left and lower edges belong to it, the right and upper ones
 * don't.
 */
namespace Platform;

/// <summary>A rectangle by its lower left corner and size.</summary>
public record struct RectF(float X, float Y, float Width, float Height)
{
    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(X + Width, Y + Height);
    public readonly Vector2 Size => new(Width, Height);
    public readonly Vector2 Center => new(X + Width / 2, Y + Height / 2);
    /// <summary>
    /// Of two neighbours sharing an edge, only one contains a point there: from X 0 with Width 10,
    /// 10 is outside.
    /// </summary>
    public readonly bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X < X + Width && p.Y < Y + Height;
    public readonly bool Overlaps(RectF other) => X < other.Max.X && other.X < Max.X && Y < other.Max.Y && other.Y < Max.Y;
    public static RectF FromCorners(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
}
