namespace HV;

/// <summary>The rows of a long list. Only those in view are drawn, and each is filled when it first comes there.</summary>
[Order(50)]
public sealed class RowsInView : Component
{
    private readonly List<CanvasGroup> rows = [];
    private readonly HashSet<CanvasGroup> empty = [];
    private Action<SceneObject, int>? fill;
    private float seenAt;

    /// <summary>The part of the window in which rows are seen.</summary>
    public RectTransform viewport = null!;

    /// <summary>Shows so many rows; the first child is the model of all.</summary>
    public void Show(int count, Action<SceneObject, int> fill)
    {
        this.fill = fill;
        Owner.HideChilds();
        rows.Clear();
        empty.Clear();
        for (var i = 0; i < count; i++)
        {
            var row = Util.getListItem(Owner, i);
            row.SetActive(true);
            rows.Add(row.AddComponentNotExist<CanvasGroup>());
            empty.Add(rows[i]);
        }
        Canvas.ForceLayout();
        Look();
    }

    protected override void LateUpdate()
    {
        if (Owner.Rect.AnchoredPosition.Y != seenAt) Look();
    }

    /// <summary>The next row beyond each edge counts as seen, so that keys can lead there.</summary>
    private void Look()
    {
        seenAt = Owner.Rect.AnchoredPosition.Y;
        var height = viewport.Size.Y;
        for (var i = 0; i < rows.Count; i++)
        {
            var place = rows[i].Owner.Rect;
            // how far the row's middle lies below the upper edge
            var middle = -place.LocalPosition.Y - place.Rect.Center.Y - seenAt;
            var seen = middle > -1.6f * place.Size.Y && middle < height + 1.6f * place.Size.Y;
            rows[i].alpha = seen ? 1 : 0;
            if (seen && empty.Remove(rows[i])) fill!(rows[i].Owner, i);
        }
    }
}
