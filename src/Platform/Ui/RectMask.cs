namespace Platform;

/// <summary>Hides what lies outside this rectangle.</summary>
public sealed class RectMask : Component
{
    /// <summary>The rectangle in whole pixels of the window.</summary>
    internal RectInt Pixels => PixelsOf(Owner.Rect);

    internal static RectInt PixelsOf(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.Corners(corners);
        int x = (int)MathF.Round(corners[0].X), y = (int)MathF.Round(corners[0].Y);
        return new RectInt(x, y, Math.Max(0, (int)MathF.Round(corners[2].X) - x), Math.Max(0, (int)MathF.Round(corners[2].Y) - y));
    }
}
