namespace Platform;

public partial class Dropdown
{
    private SceneObject? scopeBefore;
    private float mostHeight;

    public void Open()
    {
        if (options.Count == 0 || !list.Alive()) return;
        if (list.GetInChildren<ScrollView>() is not { } view || view.content.Owner.Children is not [var model, ..]) return;
        Opened?.Hide();
        Opened = this;
        ShowOpen(true);
        list.SetActive(true);
        Fill(view.content.Owner, model);
        FitHeight(view);
        (scopeBefore, Focus.Scope) = (Focus.Scope, list);
        Focus.Current = view.content.Owner.Children[Math.Clamp(current, 0, options.Count - 1)].Get<Toggle>();
    }

    public void Hide()
    {
        if (Opened == this) Opened = null;
        ShowOpen(false);
        if (list.Alive()) list.SetActive(false);
        if (Focus.Scope != list) return;
        Focus.Scope = scopeBefore;
        Focus.Current = this;
    }

    private void ShowOpen(bool open)
    {
        if (arrow.Alive()) arrow.icon = open ? "up" : "down";
        if (plate.Alive()) plate.Enabled = open;
        var ink = open && plate != null ? Styles.Get("ink") : Color.White;
        if (caption.Alive()) caption.Tint = ink;
        if (arrow.Alive()) arrow.Tint = ink;
    }

    private void Fill(SceneObject content, SceneObject model)
    {
        for (var i = 0; i < Math.Max(options.Count, content.Children.Count); i++)
        {
            var item = i < content.Children.Count ? content.Children[i] : model.Clone(content);
            item.SetActive(i < options.Count);
            if (i >= options.Count || item.Get<Toggle>() is not { } toggle) continue;
            if (item.GetInChildren<Label>() is { } label) label.text = options[i];
            toggle.SetQuiet(i == current);
            toggle.onChange.Clear();
            var index = i;
            // choosing the present one again only closes the list
            toggle.onChange.Add(_ => Choose(index));
        }
    }

    private void Choose(int index)
    {
        Hide();
        value = index;
    }

    /// <summary>The list is no higher than its items need, and opens upwards where there is no room below.</summary>
    private void FitHeight(ScrollView view)
    {
        var rect = list!.Rect;
        if (mostHeight == 0) mostHeight = rect.Size.Y;
        Canvas.ForceLayout();
        var frame = rect.Size.Y - view.View.Size.Y;
        rect.SizeDelta = rect.SizeDelta with { Y = rect.SizeDelta.Y + MathF.Min(mostHeight, view.content.Size.Y + frame) - rect.Size.Y };
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.Pivot = new Vector2(.5f, 1);
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(0, 0), new Vector2(1, 0));
        rect.AnchoredPosition = Vector2.Zero;
        rect.Corners(corners);
        if (corners[0].Y >= 0) return;
        rect.Pivot = new Vector2(.5f, 0);
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(0, 1), new Vector2(1, 1));
        rect.AnchoredPosition = Vector2.Zero;
    }
}
