namespace Platform;

/// <summary>Places children in rows of equal cells, which begin at the right when they are aligned there.</summary>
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
        var last = Math.Min(members.Count, Columns) - 1;
        for (var i = 0; i < members.Count; i++)
        {
            var index = axis == 0 ? i % Columns : i / Columns;
            if (axis == 0 && FreeBefore(axis) == 1) index = last - index;
            Put(members[i], axis, before + index * (cell[axis] + spacing[axis]), cell[axis]);
        }
    }

    private int Columns => columns > 0 ? columns : Math.Max(1, (int)((Room(0) + spacing.X + .01f) / MathF.Max(1, cell.X + spacing.X)));
    private int Rows(int count) => (count + Columns - 1) / Columns;
    private float Length(int cells, int axis) => cells * cell[axis] + Math.Max(0, cells - 1) * spacing[axis];
}
