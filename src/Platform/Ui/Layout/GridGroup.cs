namespace Platform;

/// <summary>Places children in rows of equal cells. The last row stands at the right when they are aligned there.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 cell = new(100);
    public Vector2 spacing;

    /// <summary>Cells in a row, 0 for as many as fit.</summary>
    public int columns;

    private protected override float Needed(List<SceneObject> members, int axis) =>
        Length(axis == 0 ? Math.Min(members.Count, Columns) : Rows(members.Count), axis);

    private protected override void Place(List<SceneObject> members, int axis)
    {
        var before = MathF.Max(0, Room(axis) - Needed(members, axis)) * FreeBefore(axis);
        var (rows, shift) = (Rows(members.Count), 0);
        if (rows > 1 && FreeBefore(0) == 1) shift = rows * Columns - members.Count;
        for (var i = 0; i < members.Count; i++)
        {
            var (column, row) = (i % Columns, i / Columns);
            if (row == rows - 1) column += shift;
            Put(members[i], axis, before + (axis == 0 ? column : row) * (cell[axis] + spacing[axis]), cell[axis]);
        }
    }

    private int Columns => columns > 0 ? columns : Math.Max(1, (int)((Room(0) + spacing.X + .01f) / MathF.Max(1, cell.X + spacing.X)));
    private int Rows(int count) => (count + Columns - 1) / Columns;
    private float Length(int cells, int axis) => cells * cell[axis] + Math.Max(0, cells - 1) * spacing[axis];
}
