namespace HV;

/// <summary>What lists of competitions share: rows are copies of the first one, reused and never removed.</summary>
internal static class ListRows
{
    public static SceneObject Take(SceneObject list, int i)
    {
        var row = Util.getListItem(list, i, list.Children[0]);
        row.SetActive(true);
        return row;
    }

    /// <summary>Shows a row for each item and hides the rest. All rows are made before the first is filled, so none inherits from it.</summary>
    public static void Fill<TRow, T>(SceneObject list, IReadOnlyList<T> items, Action<TRow, T> fill) where TRow : Component
    {
        for (var i = 0; i < items.Count; i++) Take(list, i);
        for (var i = items.Count; i < list.Children.Count; i++) list.Children[i].SetActive(false);
        for (var i = 0; i < items.Count; i++) fill(list.Children[i].Get<TRow>()!, items[i]);
    }

    /// <summary>Sizes the cells of a grid so that so many of them fill it.</summary>
    public static void Spread(GridGroup grid, int count, int columns)
    {
        var cells = new Vector2(columns, (count + columns - 1) / columns);
        grid.columns = columns;
        grid.cell = (grid.Owner.Rect.Size + grid.spacing) / cells - grid.spacing;
    }

    /// <summary>Brings a row into view where the list scrolls.</summary>
    public static void ScrollTo(SceneObject list, int i)
    {
        if (list.Parent?.Parent?.Get<ScrollViewNevigation>() is { } scroll) scroll.start = list.Children[i].Rect;
    }
}
