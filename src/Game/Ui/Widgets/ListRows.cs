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

    /// <summary>Brings a row into view where the list scrolls.</summary>
    public static void ScrollTo(SceneObject list, int i)
    {
        if (list.Parent?.Parent?.Get<ScrollViewNevigation>() is { } scroll) scroll.start = list.Children[i].Rect;
    }
}
