namespace Platform;

/// <summary>Brings a chosen item of a scroll view to the middle of its viewport, as far as the content allows.</summary>
public sealed class ScrollViewNevigation : Component
{
    public ScrollView? scrollRect;
    public RectTransform? viewport;
    public RectTransform? content;

    /// <summary>An item to bring into view in the next late step, when its place is known.</summary>
    public RectTransform? start;

    /// <summary>Finds what the template left open.</summary>
    public void Init()
    {
        scrollRect ??= Get<ScrollView>();
        viewport ??= scrollRect?.View;
        content ??= scrollRect?.content;
    }

    public void SetStartPage(RectTransform item) => start = item;

    public void NevigateImmed(RectTransform item)
    {
        if (scrollRect != null) scrollRect.Normalized = Target(item);
    }

    /// <summary>The same at the next frame.</summary>
    public void Nevigate(RectTransform item)
    {
        if (scrollRect == null) return;
        var target = Target(item);
        Loop.Post(() =>
        {
            if (scrollRect.Alive()) scrollRect.Normalized = target;
        });
    }

    protected internal override void Awake() => Init();

    protected internal override void LateUpdate()
    {
        if (start is not { } item) return;
        start = null;
        NevigateImmed(item);
    }

    private Vector2 Target(RectTransform item)
    {
        Canvas.ForceLayout();
        var now = scrollRect!.Normalized;
        var way = Middle(viewport!) - Middle(item);
        var hidden = content!.Size - viewport!.Size;
        return new Vector2(Place(now.X, way.X, hidden.X), Place(now.Y, way.Y, hidden.Y));
    }

    private Vector2 Middle(RectTransform rect)
    {
        var middle = rect.ToWorld(new Vector3(rect.Rect.Center, 0));
        return scrollRect!.Owner.Rect.ToLocal(new Vector2(middle.X, middle.Y));
    }

    // an axis on which all is seen doesn't move
    private static float Place(float now, float way, float hidden) => hidden > .01f ? Math.Clamp(now - way / hidden, 0, 1) : now;
}
