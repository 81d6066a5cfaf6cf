namespace Platform;

/// <summary>Turns a horizontal scroll view into pages as wide as the view, which snap into place after a drag.</summary>
public sealed class PageView : Component, IBeginDrag, IEndDrag
{
    private readonly List<float> posList = [];
    private ScrollView rect = null!;
    private float targethorizontal, startTime, startDragHorizontal;
    private bool isDrag, stopMove = true, useSmooting = true;
    private int currentPageIndex = -1;

    /// <summary>The pages' parent.</summary>
    public RectTransform content = null!;

    /// <summary>Pages come to rest within 1 / smooting seconds.</summary>
    public float smooting = 4;

    /// <summary>How far a release carries the drag on.</summary>
    public float sensitivity;

    /// <summary>The parent of one toggle for each page.</summary>
    public RectTransform? toggleList;

    /// <summary>The page to show first, -1 for none.</summary>
    public int startIdx = -1;

    public Action<int>? OnPageChanged { get; set; }
    public Action? OnDrag { get; set; }
    public Action? OnDragEnd { get; set; }

    public void SetStartPage(int index) => startIdx = index;

    public void pageTo(int index)
    {
        if (index < 0 || index >= posList.Count) return;
        rect.SetNormalizedPosition(posList[index], 0);
        SetPageIndex(index);
        GetIndex(index);
    }

    public void SetPageIndex(int index)
    {
        if (currentPageIndex == index) return;
        currentPageIndex = index;
        OnPageChanged?.Invoke(index);
    }

    /// <summary>Switches the toggle of a page on.</summary>
    public void GetIndex(int index)
    {
        if (toggleList != null && index < toggleList.Owner.Children.Count && toggleList.Owner.Children[index].Get<Toggle>() is { } toggle) toggle.isOn = true;
    }

    public void OnBeginDrag(Pointer p)
    {
        // a mouse that is held while a window opens drags before the pages stand
        if (posList.Count == 0) return;
        useSmooting = isDrag = true;
        startDragHorizontal = rect.Normalized.X;
        OnDrag?.Invoke();
    }

    public void OnEndDrag(Pointer p)
    {
        isDrag = false;
        if (posList.Count == 0) return;
        var now = rect.Normalized.X;
        var page = Nearest(Math.Clamp(now + (now - startDragHorizontal) * sensitivity, 0, 1));
        SetPageIndex(page);
        GetIndex(page);
        (targethorizontal, startTime, stopMove) = (posList[page], 0, false);
        OnDragEnd?.Invoke();
    }

    protected internal override void Start()
    {
        rect = Get<ScrollView>()!;
        Canvas.ForceLayout();
        var (view, pages) = (rect.View.Size, rect.content.Owner.Children.Count);
        content.SizeDelta += new Vector2(view.X * pages, view.Y) - content.Size;
        // a single page stands at the start
        for (var i = 0; i < pages; i++) posList.Add(pages > 1 ? i / (pages - 1f) : 0);
        if (startIdx == -1) return;
        useSmooting = false;
        pageTo(startIdx);
        startIdx = -1;
    }

    protected internal override void Update()
    {
        if (isDrag || stopMove) return;
        startTime += Clock.Delta;
        var share = useSmooting ? Math.Clamp(startTime * smooting, 0, 1) : 1;
        stopMove = share >= 1;
        var now = rect.Normalized.X;
        rect.SetNormalizedPosition(now + (targethorizontal - now) * share, 0);
    }

    private int Nearest(float place)
    {
        var best = 0;
        for (var i = 1; i < posList.Count; i++)
            if (MathF.Abs(posList[i] - place) < MathF.Abs(posList[best] - place)) best = i;
        return best;
    }
}
