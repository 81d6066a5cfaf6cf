namespace Platform;

/// <summary>Places children in rows of equal cells.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 cell = new(100);
    public Vector2 spacing;

    /// <summary>Cells in a row, 0 for as many as fit.</summary>
    public int columns;
}
